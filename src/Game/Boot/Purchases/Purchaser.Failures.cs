namespace Client.Scripts.IAP;

/// <summary>The messages for purchases that have failed. There is none for players who have cancelled: they know.</summary>
public sealed partial class Purchaser
{
    private const string Unexplained = "PURCHASE_ERROR_7_UNKNOWN";

    private static readonly string?[] ByReason =
    [
        "PURCHASE_ERROR_0_PURCHASING_UNAVAILABLE", "PURCHASE_ERROR_1_EXISTING_PURCHASE_PENDING", "PURCHASE_ERROR_2_PRODUCT_UNAVAILABLE",
        "PURCHASE_ERROR_3_SIGNATURE_INVALID", null, "PURCHASE_ERROR_5_PAYMENT_DECLINED", "PURCHASE_ERROR_6_DUPLICATE_TRANSACTION",
    ];

    /// <summary>Texts by the store's own error numbers, for anything it can't explain otherwise.</summary>
    private static readonly string[] ByStore =
    [
        "SK_ERROR_UNKNOWN", "SK_ERROR_CLIENT_INVALID", "SK_ERROR_PAYMENT_CANCELLED", "SK_ERROR_PAYMENT_INVALID", "SK_ERROR_PAYMENT_NOT_ALLOWED",
        "SK_ERROR_STORE_PRODUCT_NOT_AVAILABLE", "SK_ERROR_CLOUD_SERVICE_PERMISSION_DENIED", "SK_ERROR_CLOUD_SERVICE_NETWORK_CONNECTION_FAILED",
        "SK_ERROR_CLOUD_SERVICE_REVOKED",
        "BILLING_RESPONSE_RESULT_OK", "BILLING_RESPONSE_RESULT_USER_CANCELED", "BILLING_RESPONSE_RESULT_SERVICE_UNAVAILABLE",
        "BILLING_RESPONSE_RESULT_BILLING_UNAVAILABLE",
        "BILLING_RESPONSE_RESULT_ITEM_UNAVAILABLE", "BILLING_RESPONSE_RESULT_DEVELOPER_ERROR", "BILLING_RESPONSE_RESULT_ERROR",
        "BILLING_RESPONSE_RESULT_ITEM_ALREADY_OWNED", "BILLING_RESPONSE_RESULT_ITEM_NOT_OWNED",
        "IABHELPER_ERROR_BASE", "IABHELPER_REMOTE_EXCEPTION", "IABHELPER_BAD_RESPONSE", "IABHELPER_VERIFICATION_FAILED",
        "IABHELPER_SEND_INTENT_FAILED", "IABHELPER_USER_CANCELLED",
        "IABHELPER_UNKNOWN_PURCHASE_RESPONSE", "IABHELPER_MISSING_TOKEN", "IABHELPER_UNKNOWN_ERROR", "IABHELPER_SUBSCRIPTIONS_NOT_AVAILABLE",
        "IABHELPER_INVALID_CONSUMPTION",
        Unexplained, Unexplained, Unexplained, Unexplained, "UNKNOWN",
    ];

    public static StoreFailure FailureReason { get => Now.Value.Failure; set => Now.Value.Failure = value; }
    public static int StoreSpecificError { get => Now.Value.StoreError; set => Now.Value.StoreError = value; }

    public static void PushStateDialogPurchaseFailure(StateStack s) => PushStateDialog(s, FailurePreset(FailureReason, StoreSpecificError), null);

    internal static string? FailurePreset(StoreFailure reason, int storeError) =>
        reason == StoreFailure.Unknown ? ByStore.ElementAtOrDefault(storeError) ?? Unexplained
            : (int)reason < ByReason.Length ? ByReason[(int)reason]
            : Unexplained;
}
