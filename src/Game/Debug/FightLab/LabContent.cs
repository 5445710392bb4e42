using Client.DataModel.Tables;

namespace Sixfold.Game.FightLab;

/// <summary>The game's own content as it was built, with the lab's cards among its cards.</summary>
public static class LabContent
{
    private static MasterData? _content;

    public static void Load()
    {
        // Touching GameData installs the reader of tables.
        GameData.SetLocalDatabase();
        GameData.SetLocalDatabase(_content ??= Read());
    }

    private static MasterData Read()
    {
        var content = new MasterData(Tables("required/clienttables").Concat(Tables("ability/clienttables")));
        content.Get<UnitTable>().Append(LabCards.All);
        return content;
    }

    private static IEnumerable<MasterTable> Tables(string bundle) =>
        Bundle.Open(Assets.PathOf(bundle)).LoadAll(typeof(DataAsset)).Select(asset => ((DataAsset)asset).Data).OfType<MasterTable>();
}
