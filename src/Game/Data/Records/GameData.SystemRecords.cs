namespace Client.DataModel;

/// <summary>What the title screen, notices and login save for the next start.</summary>
public sealed partial class GameData
{
    private static readonly StoredObject PushTokenSentJson = new(() => PrefsKeyOfPushTokenSent, "プッシュ通知のデバイストークン登録済み設定");

    public static string PrefsKeyOfAgreedTermsOfServiceVersion => PrefsKeyWithEnvironment("System.AgreedTermsOfServiceVersion");
    public static string PrefsKeyOfAgreedPrivacyPolicyVersion => PrefsKeyWithEnvironment("System.AgreedPrivacyPolicyVersion");
    public static string PrefsKeyOfReadInformation => PrefsKeyWithEnvironment("ReadInformation");
    public static string PrefsKeyOfLastOpenInformationDateTime => PrefsKeyWithEnvironment("LastOpenInformationDateTime");
    public static string PrefsKeyOfLoginBonusParamList => PrefsKeyWithEnvironment("UserLoginBonusParamList");
    public static string PrefsKeyOfPushTokenSent => "Config.PushTokenSent";
    public static string PushTokenSentKey => "PushTokenSent";

    public static string AgreedTermsOfServiceVersion
    {
        get => GetPrefsString(PrefsKeyOfAgreedTermsOfServiceVersion, "");
        set => SetPrefsString(PrefsKeyOfAgreedTermsOfServiceVersion, value);
    }

    public static string AgreedPrivacyPolicyVersion
    {
        get => GetPrefsString(PrefsKeyOfAgreedPrivacyPolicyVersion, "");
        set => SetPrefsString(PrefsKeyOfAgreedPrivacyPolicyVersion, value);
    }

    /// <summary>One member for each notice that was opened, named after its id.</summary>
    public static JsonMap? GetReadInformationIdList(JsonMap? otherwise) => ReadObject(PrefsKeyOfReadInformation, otherwise);
    public static void SetReadInformationIdList(JsonMap? value) => WriteObject(PrefsKeyOfReadInformation, value);

    public static DateTime GetLastOpenInformationDateTime(DateTime otherwise) => ReadDate(PrefsKeyOfLastOpenInformationDateTime, otherwise);
    public static void SetLastOpenInformationDateTime(DateTime value) => WriteDate(PrefsKeyOfLastOpenInformationDateTime, value);

    public static bool HasLoginBonusParamListKey() => Prefs.Has(PrefsKeyOfLoginBonusParamList);
    public static void SetLoginBonusParamList(JsonMap? value) => WriteObject(PrefsKeyOfLoginBonusParamList, value);
    /// <summary>Returns the bonuses only once: a login bonus is shown a single time, even after a restart in between.</summary>
    public static JsonMap? GetLoginBonusParamList()
    {
        var bonuses = ReadObject(PrefsKeyOfLoginBonusParamList, null);
        DeletePrefsKey(PrefsKeyOfLoginBonusParamList);
        return bonuses;
    }

    public static JsonMap GetPushTokenSentJson() => PushTokenSentJson.Map;
    public static T GetPushTokenSentValue<T>(string key, T otherwise) => PushTokenSentJson.Get(key, otherwise);
    public static void SetPushTokenSentValue<T>(string key, T value) => PushTokenSentJson.Set(key, value);
    public static bool GetPushTokenSent() => DebugHelper.IsDebugBuild && GetPushTokenSentValue(PushTokenSentKey, false);
    public static void SetPushTokenSent(bool value) => SetPushTokenSentValue(PushTokenSentKey, value);
    public static void ResetPushTokenSent() => DeletePrefsKey(PrefsKeyOfPushTokenSent);
}
