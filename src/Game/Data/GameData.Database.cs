using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>The registry of tables, filed under their lower-case class names.</summary>
public sealed partial class GameData
{
    private static MasterData? _master;

    public static DataAssetMap DatabaseMap { get; } = new();

    /// <summary>The loaded tables as the rules that client and server share take them: one that isn't loaded is empty.</summary>
    public static MasterData Master => _master ??= new(DatabaseMap.GetList().Select(pair => pair.Value.Data).OfType<MasterTable>());

    public static void SetLocalDatabase(params EngineObject?[] assets)
    {
        DatabaseMap.Clear();
        AddLocalDatabase(assets);
    }

    public static void AddLocalDatabase(params EngineObject?[] assets)
    {
        foreach (var asset in assets.OfType<DataAsset>())
        {
            if (asset.Data is TextTable texts) Merge(texts, TextTable, static (all, more) => all.Append(more.Records));
            else if (asset.Data is DialogPresetTable presets) Merge(presets, DialogPresetTable, static (all, more) => all.Append(more.Records));
            else DatabaseMap.SetValue(asset.Name, asset);
        }
        DatabaseMap.Sync();
        _master = null;
        Layouts.TextOf = GetLocalizedText;
        _fixedTexts = null;
        Label.Reword = GetFixedText;
    }

    /// <summary>Files plain tables, as tools without bundles have them.</summary>
    public static void SetLocalDatabase(MasterData data) => SetLocalDatabase([.. data.Tables.Select(table => new DataAsset(table) { Name = table.PackedName })]);

    public static bool ContainsLocalDatabase(string key) => DatabaseMap.ContainsKey(key);

    /// <summary>Texts and dialogs may come in several tables: they end up in one.</summary>
    private static void Merge<T>(T more, T? all, Action<T, T> append) where T : MasterTable, new()
    {
        if (all == null) DatabaseMap.SetValue(Name<T>.Filed, new(all = new T()) { Name = Name<T>.Filed });
        append(all, more);
    }

    private static T? Table<T>() where T : MasterTable => DatabaseMap[Name<T>.Filed]?.Data as T;

    private static class Name<T>
    {
        public static readonly string Filed = MasterTable.NameOf(typeof(T));
    }
}
