namespace Client.DataModel;

/// <summary>Objects that a scene leaves under an address for a later one. An address may hold a set of named items instead.</summary>
public sealed partial class GameData
{
    private static readonly Dictionary<string, object> Deposit = [];

    /// <summary>The address must be free, unless its old content may be discarded.</summary>
    public static void DepositSceneData(string address, object value, bool forceDiscard = false)
    {
        if (forceDiscard) DiscardSceneData(address);
        Deposit.Add(address, value);
    }

    public static void DiscardSceneData(string address) => Deposit.Remove(address);
    public static void ClearDepositData() => Deposit.Clear();

    public static object? ConfirmSceneData(string address) => Deposit.GetValueOrDefault(address);
    public static T? ConfirmSceneData<T>(string address) => (T?)ConfirmSceneData(address);

    public static object? DrawOutSceneData(string address) => Deposit.Remove(address, out var value) ? value : null;
    public static T? DrawOutSceneData<T>(string address) => (T?)DrawOutSceneData(address);

    public static object? PeekSceneDataItem(string address, string key, object? otherwise) =>
        Items(address)?.TryGetValue(key, out var item) == true ? item : otherwise;
    public static T? PeekSceneDataItem<T>(string address, string key, T? otherwise) => (T?)PeekSceneDataItem(address, key, (object?)otherwise);

    public static void AppendSceneDataItem(string address, string key, object value)
    {
        if (!Deposit.ContainsKey(address)) DepositSceneData(address, new Dictionary<string, object>());
        Items(address)?.Add(key, value);
    }

    public static void RemoveSceneDataItem(string address, string key) => Items(address)?.Remove(key);

    private static Dictionary<string, object>? Items(string address) => ConfirmSceneData(address) as Dictionary<string, object>;
}
