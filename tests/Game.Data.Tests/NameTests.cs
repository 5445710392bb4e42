using Client.DataModel;
using Client.DataModel.Tables;

namespace Sixfold.Tests.Data;

public class NameTests
{
    private const long Card = 1234567891;

    public static TheoryData<string, string> Names => new()
    {
        { GameData.UnitIdToCardAssetBundleName(Card), "units/card01234/56789" },
        { GameData.UnitIdToCardTextureName(Card), "il0123456789m" },
        { GameData.UnitIdToCropTextureName(Card), "il0123456789t" },
        { GameData.UnitIdToGlintAssetBundleName(Card), "units/glint01234/56789" },
        { GameData.UnitIdToBodyTextureName(Card), "un0123456789_mask" },
        { GameData.UnitIdToCardAssetBundleName(11), "units/card00000/00001" },
        { GameData.FightSkinIdToPuppet2DAssetBundleName(6200101010), "char/p2d6200101010" },
        { GameData.FightSkinIdToSkinBuAssetBundleName(620010101), "skinbus/skinbu620010101" },
        { GameData.ClanIdToClanAssetBundleName(7), "clans/clan07" },
        { GameData.RankNoToRankIconAssetBundleName(0), "rankicon@RookieBase" },
        { GameData.RankNoToRankIconAssetBundleName(3), "rankicon@EBase" },
        { GameData.RankNoToRankIconAssetBundleName(16), "rankicon@SBase" },
        { GameData.RankNoToRankIconAssetBundleName(18), "rankicon@" },
        { GameData.RankNoToRankTextImageAssetBundleName(1), "rankicon@RankE3" },
        { GameData.RankNoToRankTextImageAssetBundleName(17), "rankicon@RankLegend" },
        { GameData.RankNoToRankTextImageAssetBundleName(-1), "rankicon@" },
        { GameData.GetTriggerIconAssetName(TriggerId.None), "common@card_trigger_1_critical" },
        { GameData.GetTriggerIconAssetName((byte)4), "common@card_trigger_4_heal" },
        { GameData.SeasonEventIdToTipsAssetName(400001, 2), "tipsspecialdice" },
        { GameData.SeasonEventIdToTipsAssetBundleName(400001, 4), "seasonevent/" },
        { GameData.ClanEventIdToStoryAssetBundleName(300001, 30000101), "clanevent/st300001/story30000101" },
        { GameData.FightSeasonIdToAssetBundleName(42), "fightseason/000042" },
    };

    [Theory]
    [MemberData(nameof(Names))]
    public void Assets_are_named_after_ids(string name, string expected) => Assert.Equal(expected, name);

    [Fact]
    public void Some_names_come_from_tables()
    {
        using var data = new Rows(
            new CharacterRecord { Id = 201, SkinId = 620010101, ClanId = 11, ClanUnit = 5, IndividualId = 3 },
            new CharacterRecord { Id = 202, SkinId = 620010101, ClanId = 12 },
            new ClanDataRecord { Id = 11, DefaultCharacterId = 201, NationId = 2 },
            new ClanDataRecord { Id = 12, DefaultCharacterId = 999 },
            new NationRecord { Id = 2, IconName = "two", ImageColor = new(255, 0, 0) },
            new NationRecord { Id = 7, IconName = "none" });
        Assert.Equal("skin@620010101", GameData.ClanIdToSkinAssetName(11));
        Assert.Equal("skin@000000000", GameData.ClanIdToSkinAssetName(12));
        Assert.Equal("deckbar@11", GameData.SkinIdToDeckBarAssetName(620010101));
        Assert.Equal("clanunits/clanunit00005", GameData.FightSkinIdToClanUnitAssetBundleName(620010101));
        Assert.Equal("charanames@3", GameData.ClanIdToCharacterNameSpriteName(11));
        Assert.Equal("two", GameData.NationIdToNationIconAssetName(2));
        Assert.Equal("none", GameData.NationIdToNationIconAssetName(0));
        Assert.Equal(new(1, 0, 0), GameData.ClanIdToNationColor(11));
        Assert.Equal(Engine.Color.White, GameData.ClanIdToNationColor(12));
    }

    [Fact]
    public void A_sheet_that_the_catalogue_lacks_has_no_file()
    {
        using var data = new Rows();
        Assert.Equal("", GameData.ToCueSheetAssetBundlePath("nobody"));
        Assert.Equal("", GameData.ToMovieAssetBundlePath("nobody"));
    }
}
