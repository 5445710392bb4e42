using Nexa;

namespace Client.DataModel;

/// <summary>The latest answer to each server call, and what follows from it: logged in or not, why to restart.</summary>
public sealed partial class GameData
{
    public static ApiResponseMap ApiResponseMap { get; } = new();
    public static ResetReason ResetReason { get; set; }

    /// <summary>The first login since the start or the last reset.</summary>
    public static bool Is1stLogIn { get; set; }

    public static bool IsLaunched => IsValidUuid && Succeeded(ApiKeyOfLaunch);
    public static bool IsLoggedIn => IsLaunched && Succeeded(ApiKeyOfLogin);

    /// <summary>The first answer under a key stays until it is removed: remove it before you ask again.</summary>
    public static void SetApiResponse(string key, SuccessResponse response)
    {
        ApiResponseMap.Add(key, response, true);
        var announced = response is LaunchResponse launch ? launch.AssetVersionAtBoot : response.AssetVersion;
        if (response is LaunchResponse || !string.IsNullOrEmpty(announced) && !announced.Equals("null", StringComparison.OrdinalIgnoreCase))
            LatestAssetVersion = announced ?? "";
        SetRecievedServerTime(response.ServerTime);
        var reason = GetResetReasonFromResultCode((int)response.ResultCode);
        if (ResetReason < reason) ResetReason = reason;
    }

    /// <summary>
    /// The latest answer of that type, or null after a refusal: <c>GameData.Answer&lt;GetGachaListResponse&gt;()?.GachaList ?? []</c>.
    /// The elemental event shares its types with the season's event: use its key instead.
    /// </summary>
    public static T? Answer<T>() where T : SuccessResponse =>
        ApiResponseMap.GetList().Select(pair => pair.Value).OfType<T>().LastOrDefault() is { ResultCode: ErrorCode.None } answer ? answer : null;

    public static SuccessResponse? GetApiResponse(string key) => ApiResponseMap[key];
    public static T? GetApiResponse<T>(string key) where T : SuccessResponse => GetApiResponse(key) as T;
    public static void RemoveApiResponse(string key) => ApiResponseMap.Remove(key, true);
    public static bool ContainsApiResponse(string key) => ApiResponseMap.ContainsKey(key);

    /// <summary>Without an answer the network counts as failed.</summary>
    public static int GetApiResultCode(string key) => (int)(GetApiResponse(key)?.ResultCode ?? ErrorCode.Network_Connection_Failed);

    public static ResetReason GetResetReasonFromResultCode(int resultCode) => (ErrorCode)resultCode switch
    {
        ErrorCode.Maintenance => ResetReason.Maintenance,
        ErrorCode.Account_Lock => ResetReason.AccountLock,
        ErrorCode.Need_Application_Update => ResetReason.AppUpdate,
        _ => ResetReason.None,
    };

    private static bool Succeeded(string key) => GetApiResponse(key)?.ResultCode == ErrorCode.None;
}

public sealed class ApiResponseMapPair : InspectableKvp<string, SuccessResponse>;
public sealed class ApiResponseMap : InspectableMap<string, SuccessResponse, ApiResponseMapPair>;
