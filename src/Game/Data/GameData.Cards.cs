namespace Client.DataModel;

/// <summary>What a card's id and record tell.</summary>
public sealed partial class GameData
{
    public static int UnitIdToCardNameId(long id) => (int)(id / 10000);
    public static long UnitIdToAbilityGroupId(long id) => id / 1000;
    public static bool IsSpUnitId(long id) => id % 10 > 1;
    public static string UnitIdToUnitName(long id, bool appendSp) => NotBuilt.Answer("");
    public static string UnitIdToUnitNameWithTag(long id, bool appendSp) => NotBuilt.Answer("");
    public static string UnitIdToFlavorText(long id) => NotBuilt.Answer("");
    public static string UnitIdToIllustrator(long id) => NotBuilt.Answer("");
}
