using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>
/// The hub for game data: tables, texts, sprites, stored preferences, the server's answers. All of it is static, so rules and tests use it without a scene;
/// the component only provides the tables that come with the program.
/// </summary>
public sealed partial class GameData : Singleton<GameData>
{
    static GameData()
    {
        Assets.Reader("table", static (name, stream) => ReadTable(name, stream), anywhere: true);
        World.Resetting += Forget;
    }

    /// <summary>Texts and dialogs are needed before anything is downloaded: until then the shipped tables are used.</summary>
    protected override void OnCreate()
    {
        if (!Persist()) return;
        // These two are copied, since more rows may be added to them: the shipped ones stay as they are.
        AddLocalDatabase(Assets.Shipped<DataAsset>(Filed<TextTable>.Name), Assets.Shipped<DataAsset>(Filed<DialogPresetTable>.Name));
        (_serveShipped, _master) = (true, null);
        _filled++;
    }

    private static void Forget()
    {
        SetLocalDatabase();
        ClearSpriteAtlas();
        ClearObjectCatalog();
        ClearDepositData();
        ApiResponseMap.Clear();
        (ResetReason, Is1stLogIn) = (ResetReason.None, false);
        LatestAssetVersion = "";
        SetSyncedServerTime(DateTime.MinValue);
        SetRecievedServerTime(DateTime.MinValue);
        SetShowRewardInExtraFight(false);
        SetUnseenReward(null);
        ResetSelectedFightMode();
        ResetRetryFightParcel();
        SetAutoMode(0);
    }

    private static DataAsset ReadTable(string name, Stream stream)
    {
        var bytes = new byte[stream.Length - stream.Position];
        stream.ReadExactly(bytes);
        return new(PackedTable.Read(name, bytes)) { Name = name };
    }
}
