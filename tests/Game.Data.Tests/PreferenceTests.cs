using Client.DataModel;
using Client.DataModel.Tables;
using Server.Common;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.Tests.Data;

public class PreferenceTests
{
    [Fact]
    public void Impossible_values_read_as_the_default()
    {
        using var data = new Rows();
        GameData.SetPrefsInt("int", -5);
        GameData.SetPrefsLong("long", -5);
        GameData.SetPrefsString("text", "");
        GameData.SetPrefsString("ids", "3,x,7");
        Assert.Equal((3, 4L, "none"), (GameData.GetPrefsInt("int", 3), GameData.GetPrefsLong("long", 4), GameData.GetPrefsString("text", "none")));
        GameData.SetPrefsInt("int", 0);
        GameData.SetPrefsLong("long", long.MaxValue);
        GameData.SetPrefsBoolean("bool", false);
        Assert.Equal((0, long.MaxValue, false), (GameData.GetPrefsInt("int", 3), GameData.GetPrefsLong("long", 4), GameData.GetPrefsBoolean("bool", true)));
        GameData.SetPrefsString(GameData.PrefsKeyOfReleasedClanId, "3,x,7");
        Assert.Null(GameData.GetReleasedClanId());
    }

    [Fact]
    public void A_player_without_an_id_is_forgotten()
    {
        using var data = new Rows();
        (GameData.LocalUserId, GameData.LocalUserName) = ("12345", "Ami");
        Assert.False(GameData.IsValidUuid);
        Assert.True(GameData.IsEmptyLocalUserId && GameData.IsEmptyLocalUserName);
    }

    [Fact]
    public void Options_are_on_until_changed_and_stored_whole()
    {
        using var data = new Rows();
        Assert.True(GameOptions.CameraProjection);
        GameOptions.AutoSoulBlastEnabled = true;
        Assert.False(Prefs.Has(GameOptions.PrefsKey));
        GameOptions.AutoSoulBlastEnabled = false;
        Assert.Equal("""{"description":"オプション","Fight.CameraProjection":true,"Fight.AutoSoulBlast":false}""", Json.Write(Json.Read(Prefs.GetText(GameOptions.PrefsKey))).Replace("\\u30aa\\u30d7\\u30b7\\u30e7\\u30f3", "オプション"));
    }

    [Fact]
    public void A_deleted_player_leaves_no_options_behind()
    {
        using var data = new Rows();
        GameOptions.CameraProjection = false;
        Prefs.DeleteAll();
        Assert.True(GameOptions.CameraProjection);
        GameOptions.AutoSoulBlastEnabled = false;
        Assert.DoesNotContain("\"Fight.CameraProjection\":false", Prefs.GetText(GameOptions.PrefsKey));
    }

    [Fact]
    public void Developers_switches_are_kept_and_count_for_developers_only()
    {
        using var data = new Rows();
        DebugOptions.Switch("Fight.QuickAI", true);
        Assert.Equal((true, false), (DebugOptions.GetFightQuickAI, Prefs.Has(DebugOptions.PrefsKey)));
        try
        {
            Device.Debug = true;
            DebugOptions.Switch("Fight.QuickAI", true);
            var kept = Prefs.GetText(DebugOptions.PrefsKey);
            World.Reset();
            Prefs.Set(DebugOptions.PrefsKey, kept);
            Assert.Equal((true, true), (DebugOptions.GetFightQuickAI, DebugOptions.ShowsFpsCounter));
            Device.Debug = false;
            Assert.Equal((false, false), (DebugOptions.GetFightQuickAI, DebugOptions.ShowsFpsCounter));
        }
        finally
        {
            Device.Debug = false;
        }
    }

    [Theory]
    [InlineData("no object")]
    [InlineData("[1]")]
    [InlineData("{\"Fight.CameraProjection\":\"yes\"")]
    [InlineData("{\"Fight.CameraProjection\":\"yes\"}")]
    public void Damaged_options_are_on_again(string stored)
    {
        using var data = new Rows();
        Prefs.Set(GameOptions.PrefsKey, stored);
        Assert.True(GameOptions.CameraProjection);
        GameOptions.CameraProjection = false;
        Assert.False(GameOptions.CameraProjection);
    }

    [Fact]
    public void Lists_dates_and_objects()
    {
        using var data = new Rows();
        GameData.SetReleasedClanId([11, 71]);
        Assert.Equal([11, 71], GameData.GetReleasedClanId()!);
        GameData.SetReleasedClanId([]);
        Assert.Null(GameData.GetReleasedClanId());
        GameData.SetLastOpenInformationDateTime(new DateTime(2025, 1, 31, 5, 6, 7, 800));
        Assert.Equal(new DateTime(2025, 1, 31, 5, 6, 7), GameData.GetLastOpenInformationDateTime(DateTime.MinValue));
        GameData.SetLoginBonusParamList(new() { ["5"] = "5,1,3" });
        Assert.True(GameData.HasLoginBonusParamListKey());
        Assert.Equal("5,1,3", GameData.GetLoginBonusParamList()!["5"]);
        Assert.Null(GameData.GetLoginBonusParamList());
        GameData.SetAdventureInterruptedData("Story", 10100031L);
        Assert.Equal(10100031L, GameData.GetAdventureInterruptedData("Story", 0L));
        Assert.Contains("description", Prefs.GetText(GameData.PrefsKeyOfAdventureInterruptedData));
        Assert.EndsWith("LastDeckId.Rank", GameData.PrefsKeyOfLastDeckId(FightType.Rank));
    }

    [Fact]
    public void A_stored_number_is_read_as_whatever_number_is_wanted()
    {
        using var data = new Rows();
        GameData.SetHomeCharacterSelectData("Count", 5);
        GameData.SetHomeCharacterSelectData("Volume", 0.5f);
        GameData.SetHomeCharacterSelectData("Id", 1L << 40);
        Assert.Equal((5, 5L, 5f), (GameData.GetHomeCharacterSelectData("Count", 0), GameData.GetHomeCharacterSelectData("Count", 0L), GameData.GetHomeCharacterSelectData("Count", 0f)));
        Assert.Equal((0.5f, -1, 1L << 40), (GameData.GetHomeCharacterSelectData("Volume", 0f), GameData.GetHomeCharacterSelectData("Id", -1), GameData.GetHomeCharacterSelectData("Id", 0L)));
        Assert.Equal(("none", true), (GameData.GetHomeCharacterSelectData("Count", "none"), GameData.GetHomeCharacterSelectData("Count", true)));
    }

    [Fact]
    public void New_skins_and_sleeves_wear_a_badge()
    {
        // The third goes with every clan.
        using var data = new Rows(
            new CharacterRecord { Id = 1, SkinId = 101, ClanId = 11 }, new CharacterRecord { Id = 2, SkinId = 102, ClanId = 12 },
            new CharacterRecord { Id = 3, SkinId = 103, ClanId = DeckRules.AnyClan });
        var player = new SceneObject("Player").Add<gv>();
        player.UserFightSkinList = [new() { FightSkinId = 101 }, new() { FightSkinId = 102 }, new() { FightSkinId = 103 }];
        player.UserSleeveList = [new() { SleeveId = 5 }, new() { SleeveId = 6 }];
        Assert.Equal(4, GameData.GetNotLookedSupplyCount(11));
        GameData.SetLookedSupplyId(SupplyCategory.Sleeve, 5);
        GameData.SetLookedSupplyId(SupplyCategory.Sleeve, 5);
        GameData.SetLookedSupplyId(SupplyCategory.Skin, 0);
        Assert.Equal([5], GameData.GetLookedSupplyIds(SupplyCategory.Sleeve)!);
        Assert.Equal(3, GameData.GetNotLookedSupplyCount(11));
    }

    [Theory]
    [InlineData("/x/a.b/file", SaveDataFormat.Encrypted, false)]
    [InlineData("/x/eCVw#D3kGmGt6s4WL5hpzo", SaveDataFormat.Encrypted, true)]
    [InlineData("/x/snapshot.SAV.JSON", SaveDataFormat.Json, true)]
    [InlineData("/x/snapshot.Sav", SaveDataFormat.Binary, true)]
    [InlineData("/x/snapshot.stg", SaveDataFormat.Binary, false)]
    public void A_saved_fights_path_shows_its_format(string path, SaveDataFormat format, bool isSave) =>
        Assert.Equal((format, isSave), (GameData.ToSaveDataFormat(path), GameData.IsSaveDataPath(path)));

    [Fact]
    public void Saved_fights_have_fixed_places()
    {
        using var data = new Rows();
        Assert.EndsWith("/data0/snapshot.sav.json", GameData.GetFightJsonDataPath());
        Assert.EndsWith("/data0/snapshot.stg", GameData.GetFightSettingDataPath(SaveDataFormat.Invalid));
        Assert.EndsWith("/data0/sg7Y#av9aD90u6rWBhWeIK", GameData.GetFightContextDataPath(SaveDataFormat.Encrypted));
    }
}
