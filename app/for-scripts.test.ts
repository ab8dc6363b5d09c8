// @vitest-environment happy-dom
// The global names on which page scripts and outside files rely. No import shows it if one of them is removed.
import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, test, vi } from 'vitest';
import { draftSave, markUnchanged } from './brenn-core/gateway/drafts';
import { environment } from './brenn-core/platform/environment';
import { navigate } from './brenn-core/platform/router';
import type { List } from './brenn-core/return/form';
import { answerRequests } from './brenn-core/test-requests';
import { element, isShown, showPage } from './test-page';

/** Each object that scripts can reach, with the members that they read or call. */
const names = {
  window: `
    _allowSetBetweenRange _dateFormat _dateRange _dateRange_1 _doNotAllowAllSet _doNotAllowDuplicates
    _doNotAllowMoreThan _executeRoutingExp _initiateITR _ipaddressRange _maxDate_1 _minDate_1 _prepareDate
    _prepareDate2 _vf _vfCache _vfGlobalData addAnotherButtForRepetative addAriaLabelData
    addAriaLabelToCheckbox addCurrencyIcon addMissingDropdownValues agCallbackUtils age appendTableData
    applyI18N aria_checkboxHandler aria_ReplaceAriaLabelText ariaBefore_ModalHide ariaOn_ModalHide
    ariaOn_ModalShow Arrays arrFields assignFunctons atMostOneRowInOthersourceIncome backupKeys
    bankFieldsInfo breadCrumbInfo breadCrumbSupport callACallbackFunction callJSMethods cancelRepetitive
    changeExpWithDynamicVal changeRouteExp clearDivContent clearDivDataFromForm clearFieldsForPerformance
    clearPerfFieldsInFormData clearRepetativeTemp convertCsvToJson convertToCsv
    copyData_FromActualFieldToRadioField copyDateInfoTOCGDateFieldsAtSummaryLevel
    corvaneqivcmp_rep_pagination corvaneqivcmp_repeativetemplate csvMask csvUnMask datamodel dataStore
    DateUtils deletedScheduleEntsObj deleteScheduleEnts disableDropdownValues disableEnableAgDelete
    disableEnableButtons disableOptionSelected disableRepAllCheck doSchemaAndPdmValidations
    doSchemaValidation DownloadPrefilled draftCaller duplicateEntsInSem easeInOutQuad editHandler
    emptyAngRep enableBreadcrumbs enableDropdownSearch enableOrDisableFieldsByTaxDeductedOwnHands entsStore
    errors errPath errRepetitivePlugin filterEachArray filterEmptyRows focusFirstElementForModal
    formatCurrency formData formDataService formErrors FormHandlerUtils formWarnings generateChildRep
    generateHashForString get_PlatForm_Name getAgArrayIndex getAngRepEmptyRowObj
    getArrayEntitiesFromTemplate getBrowserName getConditionFunctionData getData getFieldsOfSecToClear
    getFieldValidations getFormData getFunc getOperator123 getPagePath getPINcodeData getRepDatePickrData
    getRepFields getSectionsToClearForPref getValueWithCurrency grayOffByRegime grayOffByResidentialStatus
    grayOffByStatus grayOnForDiv hasDataInSectionForDom importdraft importPrefilled initiateITR
    invalidEntityIndex invalidEntityName isDarkMode isMaxCountExceed isOfflineUtility isOnline jsonMapper
    JsonObjectCreator jVersion KeltoUtills loadPageData localFormData mappingTemplateStore
    markFormGroupUnTouched mergeEntityData missingErrorPdmKeys modaldisableOptionSelected modifyRepArrayData
    modifyReplicaData newTaxRegimeBackup ngAddHandler onLoadShowHideScheduleList
    onLoadShowHideScheduleListInnerFunc openRepetitivePopup pageData pagesPathInfo paginationHandler
    parseValue123 parseValueByType patchValueToForm pdmFunctions pdmsInfo percent percentage popFrmRepObj
    prefillData prefillDataForHPTendentDetails prefillFormData prepareBreadcrum prepareCondExp
    prepareFormulasJS prepareForRepetitvePage processSingleTable pull pushPrefillDataToFormdataForOs
    qivQuerySelectorAll qivUtils readMetaData regOnLoadShowHideScheduleList
    regOnLoadShowHideScheduleListInnerFunc regScheduleList reloadDatepicker reloadRepetativeTemp removeAllRT
    removeAllSelected removeFieldsFromFD removeGrayOnForDiv removeHandler renderDropdownSearch renderErrors
    replaceDynamicValue resetFormElements restoreNewTaxRegimeData romanize roundDown roundUp RUDUtils
    saveRepetitve scheduleList schemaErrors searchAndGetFormData seperateEntityData ServiceInvoker
    setComputations_TTI setCompValToElements_TTI setCurrencyFormatter setDataAngRepetative
    setDefaultValuesFromSchema setDeletedEntsToFormData setDivInOthSrc setFirstOption setFormatter
    setISINName setLocalFormData setNullForAllSelects setRadioDispValue setYesOrNo139 showConfirmLabel
    showCSVError showCurrentPageRows startHyperLoop stepperSupport submitErrors temp_isUploadJSON
    templateInfo toggleNgAddButton triggerJSEvent triggerRectForFormDivs triggerValidationRect
    updateCurrencyFormat updateISINDDOptions updatePaginationInfo updateRepOnAdd updateSerialNo
    updateTriggerKeyuup validate validateAllFields validationFromErrors version vesk_enablePopOver VFCompute
    vfSetDynamicDefaultValues warnings`,
  ServiceInvoker: `
    component navigateItrCaller`,
  'ServiceInvoker.component': `
    _navigateToItr arnNumber assessmentYear asyncService autoSaveDraft autoSavedraft back
    backButtonUtilityType backImportDownload brennServiceData brennUtilService callApi callDropdownMethod
    checkRecordInDB clearNdAppend clearpageData confirmedFlags convertITRType darkImage darkTheme
    dashboardBack decryptUsingAES256 deepCompare deleteAck deleteDraft downloadacknowledment downloadITRV
    downloadJson draftSave dropdownIntVal editBankModal enabelDisableBtn encryptUsingAES256 environment
    envType errorAlert errorSuggesion everifyLib filterdIsin filterDraftrecords filterPrefillrecords
    formatDate formDataService generateHashForString getAccontKey getAcknowledgement getAppVersion
    getBankStatusMsg getContactDetails getDateVerification getDraftPrefilById getDrafts getExternalKey
    getFilePath getIsin getItrInfo getLanguageValueforTheKey getLogin getOfflineLogin getPan getPathMetod
    getpaymentalert getpaymentalert1 getPravexOtpFlag getPrefills getSolution getSubmitFlag
    getTryAnotherFlag getTryAnotherRoute getUtility getUtilityType goToDashboard handleError httpOptions isAutoSave
    isDarkMode isinDropdownData isOffline isOnline isrequiredrevalidate isSubmitEnableDisable linkAadhar
    loadAssementYear loadCountry loadIFSCodeData loadItrAct loadMappingDynamic loadNatureExmptAllw
    loadNatureIncome loadNatureOfSalary loadNaturePre loadpincodeData loggerOffline mappingTemplateStore
    navigateForDeductionOffline navMyBankAccount observationData offlineFlag offlineOnlineNavigation
    offlinePluginDownloadPrint offlineRequest openNSDLUrl otherKeys pagenames panDetails peakfiletimecheck prefill
    printDataUri printExportDataUri processAutoSaveData rectificationRoute refundBank replaceOtherKeys
    responceErrorMessage returnAyPathEverify returnPaymentCall returnSubmitBy returnSubmitByOffline
    reValidateWzrd routeBank routeForBankExternal routePathWithAssYear routingPath saveAcknowledgement
    saveDraft saveOnlineDraft savePrefill searchIsin sendSlaStatus setAadharTxnId setBackImportDownload
    setBrennreturnsAssYearPath setContactDetails setOfflineFlag setParentRoute setRetunsObj setSubmitFlag
    slaStart storeOfflineLogin submitArnNumber submitITRLater submitITRV submitOffline submitOnline
    submitReturn subResSchema themeChange themeControl translateBreadcrumb translateCommonData
    triggerThemeImages userContactDetails usrLogin ValidateBankPrefill validateOnline validateReqObj
    verificationDropdowns viewDraft`,
  formDataService: `
    component loadJsonChecker loadJsonFileCaller loadPdmTemplateCaller zone`,
  'formDataService.component': `
    _getformData checkLoadEvent clearSection clearwizardQuestion clearWzrdState conditionalOnLoad dialogId
    enableDropdownSearchOffLine environment eventInfo form formData formValues getFormData immidiateLoad
    loadJsonChecker loadJsonFile loadPdm loadPdmTemplate loadRequiredJson loadScript loadScriptCallBack loadSec
    mask maskVal maskWithoutTimer metaData prevEvent readMetaDataByEvent
    removeEvents removeNonExisting removeObj replacePageData saveFormData secFive secFiveFlg secOne secSix secThree
    secSixFlg secTwo secZero setFormData setOnloadPage setSectionFive setSectionOne setSectionThree setSectionTwo
    setSectionZero tempWizData unmask`,
  draftCaller: `
    component navigateItrCaller zone`,
  'draftCaller.component': `
    _navigateToItr getByIdDrafts getByIdPrefill navigateToITR`,
  pdmsInfo: `
    defaultSolutionId getPdmTemplate itrs`,
  markFormGroupUnTouched: `
    component currentForm markFormGroupUnTouchedCaller setRadioValuesCaller validateDOMPartCaller zone`,
  'markFormGroupUnTouched.component': `
    _RTEditData _RTEntityName _RTIndex _RTLocalFormData executeRouteEvent fieldsToCompute form
    formDataService formRef1 loadPageData markFormGroupTouched markFormGroupTouchedForm navigateToComponent
    service utilService validateModalForm`,
  'markFormGroupUnTouched.component.utilService': `
    beforeNavigate executeRouteEvent formDataService getNavigatepath itrAssessmentYear
    markAsTouchedArrayControl markFormGroupTouched markFormGroupTouchedForm markFormGroupUnTouched navigate
    removeDuplicatesFomLocalFormData setSection setSelectBoxData setToFormData spliceRTData utillNavigate`,
  'markFormGroupUnTouched.currentForm': `
    controls touched value`,
  'markFormGroupUnTouched.currentForm.controls.A_B': `
    disabled setValue status value`,
  agCallbackUtils: `
    addAnotherButtForRepetative afterCollapseAll afterExpandAll applychangesFor1398A
    basedOnDueDateHideAndShow_139Of8A checkForDupliEntsInSEM copyDataFromOneDivTOAnotherIn80G
    deleteScheduleEntities deleteScheduleEnts disableDropdownValues displayRectErrAndWarns expandAll
    filterEachArray filterEmptyRows getData getFieldsOfSecToClear getRepDatePickrData
    getSectionsToClearForPref hasDataInSectionForDom hideandShowofDivBasedOn1398a hidePopovers
    isElementVisible isSucessRetificationPage mergeEntityData onHideBSCollapse onShowBSCollapse pageCallBack
    popoverIconShowNhidebasedOn139Of8a removeCommaInAddress seperateEntityData setRadioDispValue
    setSameInputValueBySelectors setSchedulesInPageLevel setSchedulesOnData setValuesToFormcontrolNames
    setYesOrNo139 showAnchorToggle showHideContentByFeildVal startHyperLoop`,
  FormHandlerUtils: `
    clearADropdownValue clearAnInputValue clearDivContent clearErrorOfFormElements clearFormElements
    clearFormElementsUnBinded condtnlDropdownChange deleteCondDiv deleteForm enableDisbleCondAddDtls
    getAlteredOptionVal hasDataInDiv onCondDropdownChange radioButtonBasedHideAndShow setADropdownValue
    setAnchorToggle setAngRepFormValue setAnInputValue setDataToForm setDivContent setFormDataToElements
    setFormElements triggerRadioBtnOnload validateFormDiv`,
  KeltoUtills: `
    addDaysToDay addFeildValueToChildArrayFromParentArray aggrigate applyTPTIMethodology
    arrayCheckFieldPersentage arrayContainsWithIndex arrayHasFieldData arraySum arraySumByDate
    arraySumByFieldsValues arraySumByFieldValue arraySumByParticularEdit arraySumByValueWithIndex
    arrySumWithIndex assessedTax AssignRemainingPerToParentFeild balanceTaxPayableInfo
    basedOnDueDateHideAndShow_139Of8A calcInterestAmt calculate112AExcempctionFor234C
    calculate115TDIntersetPayable calculate80CCC calculate80CCD2 calculateBasicAmount calculateDAAmount
    CalculateDeduction57iia calculatedTaxes calculateEligible80CCD1 calculateEligible80CCD2 calculateHRA2
    calculateHRA3 calculateLandBuildingAmt calculateLandBuildingAmtWithEndyear
    calculateLandBuildingCostOfImrovementDtls calculateRateOfIncome_2_5l calculateRateOfIncome_society
    calcWithTaxesPaidITR5And6 checkPANAndAmtAvail compareFields compareFullNameWithSpaces
    containsKeyAndAmtInRow dateFormaterForTaxPaid dateFormaterForTaxPaidByMills employer80CCD1Calculation
    employer80CCD2Calculation generateItr7TaxPayableOnTotalIncome get234a_interset get234a_interset_FY21_22
    get234b_interset get234b_interset_FY21_22 getAgeByDate getAJPAmtITR5 getAllObjectsFromPath
    getAllObjectsFromPathForCurrentEntity getAOP_BOP_2RateAmtITR5 getBalanceTaxPayableinfo
    getCopBankInterestITR5 getCopyOfArray getDaysInBWTwoDatesForLongTerm getDaysInBWTwoDatesForShortTerm
    getDifferenceBtwDates getDifferenceBtwDatesIncludeStart getFilingStatus_val
    getIncome_tobe_considerLastCol getIncome_tobe_considerTotal getIndivialAmtITR5 getInterestAnnual_FY21_22
    getInterestForDeftPaymentOfAdvTaxITR5And6 getISODate getitrSeventhProvision getItrStatus getItrType
    getNumber getQuarterIndex getRepeatCount getRepEditIndex getRepModalEditIndex getResidentialStatus
    getSharedPercentOfExecutorITR5 getStatAssmentNextEndYear getTaxSlabAmountITR5
    getTotalPaymentsInDueMonthFrom1stToGivenDate getTotalPaymentsInDueMonthFromMiddleToEndDate
    getTrustOtherAmtITR5 hasDataInSection hasDataInSectionDynamicData hasDuplicateValues hasFieldInDOM
    hasFieldValue hasMandatoryFeildsAtleastOneInRow hasValue hasValueAndAmtInRow hasValueInArray
    ifDuplicatePanAmountExceedCondition init_FY21_22 init_FY21_22_234B interestAndLateFee inti
    isAllPensioners isArnValueRepeatedInAllArrays isArnValueRepeatedInAllArraysForTwoTierArchitecture
    isArnValueRepeatedInCurrentArray isCentralGov isConsecutiveYear isDuplicatePanInSameBlock
    isDuplicatePanWithAmount isDuplicatePANWithAmt isDuplicatePanWithExcludePans isDuplicateValuesInChild
    isFor234B isLTCG isNewTaxRegime isPanWithAmountLimitExeed isPanWithExceedLimit isParallellyAdded
    isPensionerOrNa isValueRepeatedInMultipleArrays itr2calculate80C itr2calculate80CCC
    itr2calculateEligible80CCD1 itr2calculateEligible80CCD1_AY22_23 itr2calculateEligible80CCD2
    itr2calculateEligible80CCD2_AY22_23 itr2isAllPensioners itr2isAllPensioners_AY22_23 itr2isCentralGov
    itr2isPensionerOrNa itr2isPensionerOrNa_AY22_23 itr2isStateGov itr2salary80CCD1Calculation
    itr2salary80CCD1Calculation_AY22_23 itr2salary80CCD2Calculation itr2salary80CCD2Calculation_AY22_23
    ITR5And6advanceTaxWithoutBusiness ITR5And6calcAdvanceTax ITR5And6calcBusinessIncome
    ITR5And6calcCumulativeIncome ITR5And6calcEducationVals ITR5And6calcInterestValue
    ITR5And6calcMinimumAdvanceTax ITR5And6calcNetTaxOnNormalIncome ITR5And6calcNetTaxPayable
    ITR5And6calcNormalIncome ITR5And6calcProportionOfTaxPayable ITR5And6calcRoundDownNetTax
    ITR5And6calcSelfAssessmentTax ITR5And6calcTaxOnCGSpecialRate ITR5And6calcTaxOnNormalIncome
    ITR5And6calcTaxPayable ITR5And6calcTaxValueOn115BB ITR5And6calcTaxValueOn115BBDA
    ITR5And6calcTaxValuesOnSI ITR5And6calcTotalTaxOtherThan115BBE ITR5And6calcTotalTaxWith115BBE
    ITR5And6calculateMmrFlag ITR5And6calculateOneLakhAmount ITR5And6calTcsTdsAndRelief ITR5And6dateCheck
    ITR5And6incomeRateConditions ITR5And6incomeRateConditions_AY21_22 itr7115TDPaymentsHandler percentage
    popoverIconShowNhidebasedOn139Of8a repitativeCount returnDefaultValueIfDataNotFound round
    scheduleSIAfterAdjustMentOfMinChargeTax set234BRowData setDefaultValue
    setReliefClaimedUsSectionBasedOnCOuntryCodes setTaxPaymentsForAllItrs setValuesTo234c_FY21_22
    specificTOHPRetification`,
  DateUtils: `
    _convertDateFormat _prepareDate2 compare convert convertDateFormat convertDateToISOShort
    convertToLongDateFormat daysDifference getAge getAgeFromDate getBrowserName getDateFormatForIphoneChrome
    getDateInstance isAfter isBefore isBetween monthAndDateDifference monthDifference prependZero splitDateString`,
  Arrays: `
    contains containsAll containsAny containsFieldValuesInRow containsInARow containsOtherThan filterByDate
    getByFieldValue getByFieldValues isEqualOfTwoArrayFields isFeildValueIsSame isInt parseValue sortByDate
    sum sumByDate sumByDateReverse sumByFieldValue sumForFloatingValues`,
  jsonMapper: `
    allowNullValues currentKPath currentVPath doConcat err getAllDataPathsFromSchema getAllValues
    getArrayMappingPath getDefaultValueFromSchema getIndexArray getMappingPath getMultipleSources
    getRestructuredPath getUploadFieldsInfoFromTemplate getValue isPdf isPull mergeArrays mergeJson
    parseValue pull push replaceFirstAndLastBrackets setAllValues setArrayValues setConditionalRequired
    setDataStoreValues setDSVal setRequiredFieldsInFormData setValue setValueInObj split uploadFields
    validateWithSchema`,
  'VFCompute.prototype': `
    applyFormula applyFormulaInComponent downloadDeadlockFields downloadLog fci getFieldsToCompute
    getFormData getReport getTemplateInfo pdmFunctions prefillComputations processCsvData pushErrorMsg
    replaceExpWithDynamicValue setUpdatedData validateArrayFields validateCsvData validateFormData
    validateUploadFields`,
};

/** Files that import functions only to give them to scripts, or that start the program. */
const GIVING = /(^|\/)(globals|test-\w+|ag-callback-utils|form-handler-utils|main|program)\.tsx?$/;

// Every path becomes a test case of its own, so a missing name is reported under the object that
// lost it. The lists are template strings broken over lines: they are trimmed before they are
// split at white space, since the leading line break would otherwise yield an empty name, which
// would count as missing.
test.each(Object.entries(names))('scripts find all that they use of %s', (path, list) => {
  // The paths below `markFormGroupUnTouched.currentForm` lead through a form and its control
  // `A_B`, so a page with that control has to be on display before any path is walked.
  showPage('<input formcontrolname="A_B">');
  // Walks the path from `window` one member at a time: "ServiceInvoker.component" reads
  // `ServiceInvoker` first and then its `component`. If a step on the way is missing,
  // `Reflect.get` throws on the next one, and the case fails there instead of listing names.
  const holder =
    path === 'window' ? window : path.split('.').reduce((owner, name) => Reflect.get(owner, name), window);
  // The `in` operator also looks along the prototype chain, so methods of a class count as
  // present, and so does a member that exists but holds undefined. Comparing the names left over
  // with an empty list shows all missing names of an object at once.
  expect(
    list
      .trim()
      .split(/\s+/)
      .filter((name) => !(name in holder)),
  ).toEqual([]);
});

// A script replaces a function by assigning another to the object that holds it. Callers that go
// through that object get the new one, but a module that has imported the function keeps the old
// one. The test searches for functions that are both within reach of scripts and imported by name
// from another module.
test('a script replaces a function for every caller', async () => {
  // Holds the values themselves, not their names, so that a function is recognised by identity
  // even if a module exports it under a name other than the one scripts use. Values that are not
  // functions get in as well; the loop below sorts them out by type.
  const shared = new Set(
    // The members of the page on display are new for each page, so the program calls them by name.
    Object.entries(names).flatMap(([path, list]) => {
      // The empty list adds nothing to the set, and returning here also means that these paths are
      // not walked, so this test needs no form on display.
      if (path.startsWith('markFormGroupUnTouched')) return [];
      const owner =
        path === 'window' ? window : path.split('.').reduce((o, name) => Reflect.get(o, name), window);
      return list
        .trim()
        .split(/\s+/)
        .map((name) => Reflect.get(owner, name) as unknown);
    }),
  );
  // The folder is relative to the working directory, so the tests have to be started from the
  // folder that contains `app`. The lookbehind drops test files and type declarations: "signs.ts"
  // stays, "signs.test.ts" and "types.d.ts" go. Absolute paths are needed because they are both
  // imported and compared with the resolved import paths below.
  const files = readdirSync('app', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test|\.d)\.tsx?$/.test(file) && !GIVING.test(file))
    .map((file) => resolve('app', file));
  // Reads the imports from the source text, as the loaded modules do not tell who imports what. An
  // entry is the absolute path without extension, a space and the exported name: `import {
  // saveDraft } from './gateway/drafts'` in app/brenn-core/util-service.ts gives
  // "…/app/brenn-core/gateway/drafts saveDraft". Of "a as b", the part before the first space is
  // kept, which is the exported name. `import type { … }` does not match the pattern, since types
  // cannot be replaced at run time.
  const imported = new Set(
    files.flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/import \{([^}]*)\} from '(\.[^']*)'/g)].flatMap(
        ([, list, from]) =>
          list.split(',').map((name) => `${resolve(file, '..', from)} ${name.trim().split(' ')[0]}`),
      ),
    ),
  );
  // Collects the functions whose importers would not notice a replacement.
  const deaf: string[] = [];
  // Importing a module here gives the same function objects that scripts reach, as a module is
  // evaluated once; that is what makes the look-up in `shared` by identity work. The extension is
  // cut off the path because import statements leave it out, and the keys in `imported` do too. A
  // function that is used nowhere but in its own module has no such key and is not reported.
  for (const file of files)
    for (const [name, value] of Object.entries((await import(file)) as object))
      if (
        typeof value === 'function' &&
        shared.has(value) &&
        imported.has(`${file.replace(/\.tsx?$/, '')} ${name}`)
      )
        deaf.push(name);
  // Sorting makes the result independent of the order in which the files are read. `saveDraft` is
  // the accepted exception: UtilService, for one, imports it and calls it directly when a page is
  // left. Any further name means that a new import has bypassed the object through which scripts
  // replace the function.
  expect(deaf.sort()).toEqual(['saveDraft']);
});

/** The argument that a script passes if it has found nothing. */
const nothing = undefined as never;
/**
 * Data with a function in it are a hard case for copying: `structuredClone`, for example, throws
 * on a function. The cases that use this expect a copy with `A_B` and without `own`.
 */
const withFunction = { A_B: 1, own: () => {} };

/**
 * Maps a field of the return to the schedules that belong to it. "Sch1_More" begins with "Sch1" on
 * purpose, so that a comparison by mere prefix would take its entries for those of the other
 * schedule.
 */
const schedules = { f1: ['Sch1'], f2: ['Sch2', 'Tab2'], f3: ['Sch1_More'] };

// The calls are wrapped in functions because the table is built while the tests are being
// collected. They run later, inside the test, after an empty page has been shown.
test.each<[operation: string, call: () => unknown, answer: unknown]>([
  ['getSolution', () => window.ServiceInvoker.component.getSolution(), '3045751'],
  ['getItrInfo', () => window.ServiceInvoker.component.getItrInfo(), false],
  [
    'deleteScheduleEnts',
    () => {
      // With `f1` alone set, the entries of `f2` and `f3` go: "Sch2_A", the list "Tab2", whose key
      // is the bare schedule name, and "Sch1_More_B", although that begins with the chosen
      // "Sch1_". "Other" belongs to no schedule and stays.
      const data = { f1: true, Sch1_A: 1, Sch2_A: 1, Sch1_More_B: 2, Tab2: [1], Other: 1 };
      window.deleteScheduleEnts(data, schedules);
      // The function works on the object that it is given, so the case looks at that object and
      // not at an answer.
      return data;
    },
    { f1: true, Sch1_A: 1, Other: 1 },
  ],
  [
    'setDeletedEntsToFormData',
    () => {
      // Two fields have deleted entries waiting, but just `f1` is set. Its value 5 returns to the
      // return data and its entry is used up, while the entry of `f2` stays in the store for later
      // and `Sch2_A` stays undefined.
      window.formData.f1 = true;
      window.deletedScheduleEntsObj = { f1: { Sch1_A: 5 }, f2: { Sch2_A: 6 } };
      window.setDeletedEntsToFormData();
      const { Sch1_A, Sch2_A, isPrefilSelectSchedule } = window.formData;
      return [Sch1_A, Sch2_A, isPrefilSelectSchedule, window.deletedScheduleEntsObj];
    },
    [5, undefined, true, { f2: { Sch2_A: 6 } }],
  ],
  [
    'displayRectErrAndWarns',
    () => {
      // Starts with one error and an empty list of warnings. Both lists have to arrive in `errors`
      // and `warnings` with their lengths unchanged, and `formSubmit` has to be true even though
      // there is an error.
      window.formErrors = [{ ErrorValidations_ErrField: 'a' }] as typeof window.formErrors;
      window.formWarnings = [];
      window.agCallbackUtils.displayRectErrAndWarns();
      return [window.errors.length, window.warnings.length, window.formData.formSubmit];
    },
    [1, 0, true],
  ],
  [
    'displayRectErrAndWarns and applyI18N without warnings',
    () => {
      const key = { ErrorValidations_i18nkey: 'pdm.1', ErrorValidations_ErrField: 'a' };
      // The wording is stored by kind of return, then language, then key. The error above carries
      // the key "pdm.1" and no description, so "Worded" can reach the result from here alone.
      window.missingErrorPdmKeys[window.pdmsInfo.itrs.itr7] = { en: { 'pdm.1': 'Worded' } };
      // Undefined warnings stand for a script that has set none. Neither of the two functions may
      // stop at that, and `warnings` has to end up as an empty list, not as undefined.
      Object.assign(window, { formErrors: [key], formWarnings: undefined });
      // The texts are filled in before the errors are displayed, because the description is read
      // from `errors`, which the next call fills from `formErrors`.
      window.applyI18N();
      window.agCallbackUtils.displayRectErrAndWarns();
      return [window.errors[0].ErrorValidations_ErrDescription, window.warnings];
    },
    ['Worded', []],
  ],
  [
    'markFormGroupUnTouched of the home screen',
    () => {
      // The home screen has no form, yet scripts still read this object there. So `currentForm`
      // has to be undefined while the component, which is the one `draftCaller` holds, still
      // offers a `utilService`.
      navigate('/offline/index_page');
      // The rest pattern gathers whatever the object holds beside these two members. `Object.keys`
      // keeps the order in which the members were created, so the expected list fixes their order
      // as well as their names.
      const { component, currentForm, ...callers } = window.markFormGroupUnTouched;
      return [
        component === window.draftCaller.component,
        !!component.utilService,
        currentForm,
        Object.keys(callers),
      ];
    },
    [true, true, undefined, ['zone', 'validateDOMPartCaller', 'setRadioValuesCaller']],
  ],
  [
    'secTwo',
    () => {
      const { component } = window.formDataService;
      // Setting one section must not spill over into another: afterwards `secTwo` is "Pre10" and
      // `secSix` is still undefined.
      component.setSectionTwo('Pre10');
      return [Reflect.get(component, 'secTwo'), Reflect.get(component, 'secSix')];
    },
    ['Pre10', undefined],
  ],
  [
    'onLoadShowHideScheduleListInnerFunc',
    () => {
      // The two fields differ in kind: `a` is true and `b` is the text "Y". Just the boolean shows
      // its entry in the side bar, so p1 is on view and p2 is hidden, although "Y" is truthy.
      showPage('<ul class="cussidebar"><li selected_page="p1"></li><li selected_page="p2"></li></ul>', {
        a: true,
        b: 'Y',
      });
      window.onLoadShowHideScheduleListInnerFunc('a', 'p1');
      window.onLoadShowHideScheduleListInnerFunc('b', 'p2');
      return [element('li').className, isShown('[selected_page=p1]'), isShown('[selected_page=p2]')];
    },
    ['selected_schedule_ByUser', true, false],
  ],
  [
    'updateCurrencyFormat',
    () => {
      showPage('<i id="a" currencyformatter="yes"></i><i id="b"></i>');
      // The element decides whether the text is formatted. With the attribute, commas already in
      // the text are dropped and Indian grouping is applied: "1,234567" becomes 1234567 and then
      // "12,34,567". Without it, the text comes back as it was, even if it is no number.
      return [
        window.updateCurrencyFormat(element('#a'), '1,234567'),
        window.updateCurrencyFormat(element('#b'), 'x1'),
      ];
    },
    ['12,34,567', 'x1'],
  ],
  [
    'getFunc',
    () => window.getFunc('@{A.B} + 1'),
    {
      func: 'function($0){return ($0 + 1\n)}',
      argsList: '["$0"]',
      args: '{"$0":"A_B"}',
      updatedFormula: '$0 + 1',
    },
  ],
  [
    'clearADropdownValue',
    () => {
      // One drop-down stands for two values: the code under `A_B`, made of `entityname` and
      // `valpr`, and the text on display under `A_Text`, made of `entityname` and `disppr`.
      // Clearing has to set both to null, or the text of a dropped choice would remain in the
      // data.
      showPage('<select formcontrolname="A_B" entityname="A" valpr="B" disppr="Text"></select>', {
        A_B: '1',
        A_Text: 'One',
      });
      window.FormHandlerUtils.clearADropdownValue('select');
      return window.localFormData;
    },
    { A_B: null, A_Text: null },
  ],
  [
    'clearADropdownValue of a drop-down that names no control',
    () => {
      // This drop-down has no `formcontrolname`; the control `A_B` belongs to the input beside it.
      // The key therefore has to be put together from `entityname` and `valpr` for the control to
      // be cleared too.
      const { form } = showPage(
        '<input formcontrolname="A_B"><select entityname="A" valpr="B" disppr="Text"></select>',
        {
          A_B: '1',
          A_Text: 'One',
        },
      );
      // Records the working copy as it is when the change event arrives. The copy is needed
      // because the live object may be written to afterwards, and the record would then show the
      // later state.
      const seen = vi.fn(() => ({ ...window.localFormData }));
      element('select').addEventListener('change', seen);
      window.FormHandlerUtils.clearADropdownValue(element('select'));
      // The first value shows that the control was cleared, the second that both keys were already
      // null when listeners ran. If no event had been sent, `results[0]` would be undefined and
      // reading its value would throw, so a missing event fails the case as well.
      return [form.value.A_B, seen.mock.results[0].value];
    },
    [null, { A_B: null, A_Text: null }],
  ],
  [
    'clearADropdownValue in a row',
    () => {
      const table = 'class="corvaneqivcmp_repeativetemplate" entityname="T"';
      const select = '<select formcontrolname="T_A" entityname="T" valpr="A" disppr="Text"></select>';
      // Inside a repeating table the values live in the row, not at the top level of the working
      // copy. Clearing has to find the row around the drop-down and write both nulls there.
      showPage(`<div ${table}><p class="veskselectedelm">${select}</p></div>`, {
        T: [{ T_A: '1', T_Text: 'One' }],
      });
      window.FormHandlerUtils.clearADropdownValue('select');
      return window.localFormData.T;
    },
    [{ T_A: null, T_Text: null }],
  ],
  [
    'getRepFields',
    () => {
      const page = showPage(`<div class="corvaneqivcmp_repeativetemplate" entityname="T" ang_add="x">
        <p class="veskselectedelm"><input formcontrolname="T_A"><input formcontrolname="T_B"></p></div>`);
      // Gives the page a function of its own that answers with the controls of a new row. It names
      // `T_Own`, which is not among the inputs of the table, so the result shows which of the two
      // sources was used.
      Object.assign(page, { TFields: () => ({ controls: { T_Own: 1 } }) });
      const table = element('[entityname=T]');
      // Skips the first part of the answer and takes the first row of the second. The row handed
      // in has `T_A` alone.
      const [, [written]] = window.convertToCsv(table, 'T', '', [], [{ T_A: 1 }]);
      // The two functions differ in their source: `getRepFields` follows the page's function and
      // finds `T_Own`, while the written row has the inputs of the table as its columns, including
      // `T_B`, for which the data hold nothing.
      return [window.getRepFields(table, 'T'), Object.keys(written)];
    },
    [['T_Own'], ['T_A', 'T_B']],
  ],
  [
    'patchValueToForm',
    () => {
      showPage('<section></section>', { T: [{ T_A: 'a' }, { T_A: 'b', T_B: 1 }] });
      const row = '<p class="veskselectedelm"><input formcontrolname="T_A" value="typed"></p>';
      // The table is put in after the page has been shown, as a script would do it. Both rows get
      // the same markup, so both inputs read "typed" although the data say "a" and "b".
      element('section').innerHTML =
        `<div class="corvaneqivcmp_repeativetemplate" entityname="T">${row}${row}</div>`;
      // The selector picks the input in the second row. Just that row may change: the first keeps
      // "a" despite its input, and `T_B` of the second row survives, since a single field is
      // written and not the whole row.
      window.patchValueToForm(element('p + p input'));
      return window.localFormData.T;
    },
    [{ T_A: 'a' }, { T_A: 'typed', T_B: 1 }],
  ],
  [
    'patchValue and reset of a list',
    () => {
      showPage('<div class="corvaneqivcmp_repeativetemplate" entityname="T"></div>', {
        T: [{ T_A: 'a', T_B: 1 }],
      });
      const { T } = window.markFormGroupUnTouched.currentForm!.controls as Record<string, List>;
      // Patching merges into the existing row: `T_A` becomes "b", and `T_B`, which the patch does
      // not mention, keeps its 1.
      T.patchValue([{ T_A: 'b' }]);
      // The value is read before the reset, because the list is the same object afterwards and
      // would show the emptied row.
      const patched = T.value;
      T.reset();
      // A reset empties the rows but does not remove them: one row goes in, and one control with
      // an empty value remains.
      return [patched, T.value, T.controls.length];
    },
    [[{ T_A: 'b', T_B: 1 }], [{}], 1],
  ],
  [
    'getAgArrayIndex',
    () => {
      showPage('<section></section>');
      // Builds a table whose first row is always a paragraph, followed by whatever rows are passed
      // in. Used twice below, it puts one table inside a row of another.
      const table = (row: string) =>
        `<div class="corvaneqivcmp_repeativetemplate"><p class="veskselectedelm"></p>${row}</div>`;
      element('section').innerHTML = table(
        `<div class="veskselectedelm">${table('')}</div><i class="veskselectedelm"></i>`,
      );
      // The outer table has three rows, a paragraph, a div and the `i`, so the `i` has index 2. If
      // the row of the inner table were counted too, the answer would be 3. The inner row is
      // counted within its own table and gets 0.
      return [window.getAgArrayIndex(element('i')), window.getAgArrayIndex(element('div div p'))];
    },
    [2, 0],
  ],
  ['_allowSetBetweenRange', () => Reflect.get(window, '_allowSetBetweenRange')(12345, [1, 2], ['23']), true],
  [
    'getExternalKey',
    () => {
      window.missingErrorPdmKeys.external = { en: { key: 'Own' } };
      // The key is passed as a member of an object, and the answer is the wording stored for it
      // under `external`.
      return window.ServiceInvoker.component.getExternalKey({ key: 'key' });
    },
    'Own',
  ],
  // Scripts may store functions among the data.
  ['getCopyOfArray', () => window.KeltoUtills.getCopyOfArray(withFunction), { A_B: 1 }],
  ['getCopyOfArray of nothing', () => window.KeltoUtills.getCopyOfArray(undefined), undefined],
  ['doSchemaValidation', () => window.doSchemaValidation(withFunction, {}, {}, {}), { A_B: 1 }],
  [
    'setTaxPaymentsForAllItrs',
    () => {
      // The function sits inside a row here, so leaving out functions at the top level of the data
      // would not be enough.
      window.formData.TaxPayment = [withFunction];
      return window.KeltoUtills.setTaxPaymentsForAllItrs('itr7');
    },
    [{ A_B: 1 }],
  ],
  [
    'cancelRepetitive',
    () => {
      showPage('<div class="corvaneqivcmp_repeativetemplate" entityname="T"></div>', { T: [withFunction] });
      // Saving comes first so that cancelling has a saved state to deal with. After both calls the
      // row is still there with its value, and the function stored in it is gone.
      window.saveRepetitve('T');
      window.cancelRepetitive('T');
      return window.localFormData.T;
    },
    [{ A_B: 1 }],
  ],
])('%s answers scripts', (_operation, call, answer) => {
  // Each case starts from an empty page. Those that need markup or data show a page of their own
  // within `call`, which replaces this one.
  showPage('');
  // `toEqual` treats a member that is undefined like one that is absent, but not one that is null
  // or a function. A function left in a copy therefore fails the case.
  expect(call()).toEqual(answer);
});

async function writesLater() {
  // The return is read once, before the wait, and written through that reference. So nothing is
  // read from `window` at the moment of writing that could give the change away.
  const { formData } = window;
  // A timer, unlike a resolved promise, lets all pending promise callbacks run first, so the write
  // comes after any check that was queued when the return was read.
  await new Promise((done) => setTimeout(done));
  formData.A_B = 1;
}

// The two flags at the end are the start and the outcome. A change to a stored return is saved,
// whether it is made in place, in a row, in the page's working copy, by replacing the object or
// later. Reading alone saves nothing, and neither does a write into a return that was not stored
// before.
test.each<[what: string, work: () => unknown, wasStored: boolean, isSaved: boolean]>([
  ['writes an answer', () => (window.formData.A_B = 1), true, true],
  ['writes into a row', () => Object.assign((window.formData.T as object[])[0], { T_A: 1 }), true, true],
  ['writes into the page', () => (window.localFormData.A_B = 1), true, true],
  ['puts another return in its place', () => (window.formData = { ...window.formData, A_B: 1 }), true, true],
  ['writes later than it has read', writesLater, true, true],
  ['only reads', () => window.formData.A_B, true, false],
  ['writes into a new return', () => (window.formData.A_B = 1), false, false],
])(
  'a script %s before the user does anything: stored %s, saved %s',
  async (_what, work, wasStored, isSaved) => {
    environment.draftKey = 'sixteen letters.';
    // The empty row in `T` is there for the case that writes into a row; without it,
    // `Object.assign` would get undefined as its target and throw.
    showPage('', { T: [{}], OrgFirmInfo_PAN: 'AAATR1234C' });
    // The mark has to be set after the page is shown and before the script works. Set later, it
    // would take the script's change for part of the stored state, and nothing would be sent.
    if (wasStored) markUnchanged();
    // Awaiting works for both kinds of case: a plain value is passed on, and `writesLater` is
    // waited for until it has written.
    await work();
    // The answers have to be in place before `draftSave` sends anything. The list is filled as
    // requests come in, which is why it is looked at after the save.
    const sent = answerRequests();
    await draftSave();
    // Other requests may be made along the way, so just those that store something are counted.
    // The exact number also rules out a change that is saved twice.
    expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(isSaved ? 1 : 0);
  },
);

// Each call gets an argument that it cannot work with and has to answer with something a script
// can go on with. The answer depends on the function: an empty list or object, false, undefined,
// or, for `setAllValues`, the data as they were.
test.each<[operation: string, call: () => unknown, answer: unknown]>([
  ['getFieldsInPlaceHolder', () => new window.VFCompute({}).getFieldsInPlaceHolder(nothing), []],
  ['getEnvolvedField', () => new window.VFCompute({}).getEnvolvedField({ rules: [nothing, 1] } as never), []],
  ['validateArrayFields', () => new window.VFCompute({}).validateArrayFields('A', nothing, {}), []],
  [
    'getMandatorycomputationFields',
    () => new window.VFCompute({}).getMandatorycomputationFields(nothing),
    [],
  ],
  [
    'setUploadDependencies',
    () => new window.VFCompute({}).setUploadDependencies(nothing, {}, {}, {}),
    undefined,
  ],
  [
    'getDefaultValueFromSchema',
    () => window.jsonMapper.getDefaultValueFromSchema(nothing),
    { defaultValueByType: '' },
  ],
  ['getAllDataPathsFromSchema', () => window.jsonMapper.getAllDataPathsFromSchema(nothing), {}],
  ['setValue', () => window.jsonMapper.setValue({}, nothing, 1), undefined],
  ['setAllValues', () => window.jsonMapper.setAllValues({ a: 1 }, 'b', nothing), { a: 1 }],
  ['hasFieldInDOM', () => window.KeltoUtills.hasFieldInDOM(nothing), false],
  ['loadpincodeData', () => window.ServiceInvoker.component.loadpincodeData(nothing, {}), undefined],
])('%s logs what it cannot do, and the script goes on', (_operation, call, answer) => {
  // The spy has to be in place before the call. Its empty implementation keeps the expected errors
  // out of the test output while the calls are still recorded.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  showPage('');
  // An exception would leave `call` and fail the test here, so this line also shows that the
  // script is not interrupted.
  expect(call()).toEqual(answer);
  // The right answer alone is not enough: without the log entry, a failure would look like an
  // ordinary empty result.
  expect(log).toHaveBeenCalled();
});
