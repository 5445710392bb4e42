namespace Client.DataModel;

/// <summary>
/// Names of pictures and effects of cards. A card's id ends in the number of its print; the rest is its illustration,
/// whose last five digits are a separate part of bundle names. A name with an "@" is a sprite's, all others are a bundle's or an asset's.
/// </summary>
public sealed partial class GameData
{
    public static long UnitIdToIllustNo(long unitId) => unitId / 10;
    public static long IllustNoToUnitId(long illustNo, int spNo) => illustNo * 10 + spNo;

    public static string UnitIdToCardAssetBundleName(long unitId) => UnitBundle("card", unitId);
    public static string UnitIdToCardTextureName(long unitId) => $"il{unitId / 10:D10}m";
    public static string UnitIdToCropTextureName(long unitId) => $"il{unitId / 10:D10}t";
    public static string UnitIdToGlintAssetBundleName(long unitId) => UnitBundle("glint", unitId);
    public static string UnitIdToGlintMaterialName(long unitId) => $"il{unitId / 10:D10}x";
    public static string UnitIdToBodyAssetBundleName(long unitId) => UnitBundle("body", unitId);
    public static string UnitIdToBodyTextureName(long unitId) => $"un{unitId / 10:D10}_mask";
    public static string GetFrameAssetName(int rarity, bool isCardDetail) => $"card_frame000{rarity}{(isCardDetail ? 'b' : 'a')}";

    public static string GetGradeIconName(int grade) => $"common@card_grade_{grade}";
    public static string GetSentinelIconAssetName() => "common@card_sentinel";
    public static string GetTriggerIconAssetName(byte trigger) => GetTriggerIconAssetName((TriggerId)trigger);
    public static string GetTriggerIconAssetName(TriggerId trigger) => "common@card_trigger_" + trigger switch
    {
        TriggerId.Draw => "2_draw",
        TriggerId.Stand => "3_stand",
        TriggerId.Heal => "4_heal",
        _ => "1_critical",
    };

    /// <summary>The computer's decisions for an ability.</summary>
    public static string AbilityIdToAbilityAIAssetName(long id) => $"abilityai{id:D10}";

    public static string FightBgIdToFightBgAssetName(long id) => $"bg{id:D9}";
    public static string FightBgIdToFightBgAssetBundleName(long id) => "fightbg/" + FightBgIdToFightBgAssetName(id);
    public static string FightBgIdToFightBgThumbnailAssetName(long id) => $"thumbfightbg@{id:D9}";
    public static string SleeveIdToAssetName(long id) => $"sl{id:D9}";
    public static string SleeveIdToAssetBundleName(long id) => "sleeves/" + SleeveIdToAssetName(id);
    public static string SleeveIdToSleeveThumbnailAssetName(long id) => $"thumbsleeves@{id:D9}";

    private static string UnitBundle(string kind, long unitId) => $"units/{kind}{unitId / 1_000_000:D5}/{unitId / 10 % 100_000:D5}";
}
