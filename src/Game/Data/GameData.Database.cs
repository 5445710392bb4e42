using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>The registry of tables, filed under their lower-case class names.</summary>
public sealed partial class GameData
{
    private static MasterData? _master;
    /// <summary>Counts up whenever a table may have been replaced.</summary>
    private static int _filled;
    /// <summary>
    /// The tables that came with the program serve as long as no others are loaded, and each is read when
    /// somebody asks for it. Before the first picture hardly any is.
    /// </summary>
    private static bool _serveShipped;

    public static DataAssetMap DatabaseMap { get; } = new();

    /// <summary>The loaded tables as the rules that client and server share take them: one that isn't loaded is empty.</summary>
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
        Label.Reword = GetFixedText;
        // Tables that come after the login still have their first dates, and whoever goes on with a fight sees no home that would turn them.
        TurnRounds();
    }

    /// <summary>Files plain tables, as tools without bundles have them.</summary>
    public static void SetLocalDatabase(MasterData data) =>
        SetLocalDatabase([.. data.Tables.Select(table => new DataAsset(table) { Name = table.PackedName })]);

    public static bool ContainsLocalDatabase(string key) => DatabaseMap.ContainsKey(key);

    /// <summary>Texts and dialogs may come in several tables: they end up in one.</summary>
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

    /// <summary>Tables are remembered by their type: fights ask for theirs a million times a second.</summary>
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
