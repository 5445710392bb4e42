namespace Client.DataModel;

/// <summary>Why the game goes back to the boot scene. A server response may raise it, never lower it.</summary>
public enum ResetReason
{
    None,
    AssetDownloaded,
    EndOfTutorial,
    AssetVersionChanged,
    BackToTitle,
    Maintenance,
    AppUpdate,
    AccountLock,
    Fatal,
}
