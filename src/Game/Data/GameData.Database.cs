using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>The registry of tables, stored under their lower-case class names.</summary>
public sealed partial class GameData
{
    private static MasterData? _master;
    /// <summary>Increases whenever a table may have been replaced.</summary>
    private static int _filled;
    /// <summary>
    /// The tables that come with the program are used until others are loaded, and each is read only when
    /// it is needed. Hardly any is before the first picture.
    /// </summary>
    private static bool _serveShipped;

    public static DataAssetMap DatabaseMap { get; } = new();

    /// <summary>The loaded tables for the rules that client and server share: one that isn't loaded is empty.</summary>
    public static MasterData Master => _master ??= new(MasterData.Types.Keys.Select(DataOf).OfType<MasterTable>());

    public static void SetLocalDatabase(params EngineObject?[] assets)
    {
        DatabaseMap.Clear();
        _filled++;
        _serveShipped = false;
        AddLocalDatabase(assets);
    }

    public static void AddLocalDatabase(params EngineObject?[] assets)
    {
        foreach (var asset in assets.OfType<DataAsset>())
        {
            if (asset.Data is TextTable texts) Merge(texts, TextTable, static (all, more) => all.Append(more.Records));
            else if (asset.Data is DialogPresetTable presets) Merge(presets, DialogPresetTable, static (all, more) => all.Append(more.Records));
            else Put(asset.Name, asset);
        }
        DatabaseMap.Sync();
        _master = null;
        Layouts.TextOf = GetLocalizedText;
        _fixedTexts = null;
        // Tables loaded after the login still have their first dates, and a player who resumes a fight doesn't pass home, which would update them.
        TurnRounds();
    }

    /// <summary>Registers plain tables, which tools without bundles use.</summary>
    public static void SetLocalDatabase(MasterData data) =>
        SetLocalDatabase([.. data.Tables.Select(table => new DataAsset(table) { Name = table.PackedName })]);

    public static bool ContainsLocalDatabase(string key) => DatabaseMap.ContainsKey(key);

    /// <summary>Texts and dialogs may come in several tables, which are merged into one.</summary>
    private static void Merge<T>(T more, T? all, Action<T, T> append) where T : MasterTable, new()
    {
        if (all == null) Put(Filed<T>.Name, new(all = new T()) { Name = Filed<T>.Name });
        append(all, more);
    }

    private static void Put(string name, DataAsset asset)
    {
        DatabaseMap.SetValue(name, asset);
        _filled++;
    }

    /// <summary>Tables are cached by their type: fights ask for theirs a million times a second.</summary>
    private static T? Table<T>() where T : MasterTable => Filed<T>.Since == _filled ? Filed<T>.Table : Find<T>();

    private static T? Find<T>() where T : MasterTable
    {
        Filed<T>.Since = _filled;
        return Filed<T>.Table = DataOf(Filed<T>.Name) as T;
    }

    private static object? DataOf(string name) =>
        DatabaseMap.TryGetValue(name, out var loaded) ? loaded?.Data : _serveShipped ? Assets.Shipped<DataAsset>(name)?.Data : null;

    private static class Filed<T>
    {
        public static readonly string Name = MasterTable.NameOf(typeof(T));
        public static T? Table;
        public static int Since = -1;
    }
}
