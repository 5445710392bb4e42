using System.Text.RegularExpressions;
using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>A card's name, and the meaning of its id: the last digit is the print, of which 1 is the regular one.</summary>
public sealed partial class GameData
{
    public static int UnitIdToCardNameId(long id) => (int)(id / 10000);
    public static int UnitIdToCardAbilityId(long id) => (int)(id / 1000);
    public static long UnitIdToAbilityGroupId(long id) => id / 1000;
    public static long UnitIdToAbilityBaseId(long id) => id / 1000 * 100;
    public static bool IsSpUnitId(long id) => id % 10 > 1;

    /// <summary>The name as it is read aloud: without the tags that lay out its reading.</summary>
    public static string UnitIdToUnitName(long id, bool appendSp)
    {
        var card = RegularPrint(id);
        if (card == null) return Digits(RegularPrintId(id));
        if (card.Name == "")
        {
            card.NameWithTag = GetLocalizedText(card.NameId);
            card.Name = RemoveTagFromUnitName(card.NameWithTag);
        }
        return card.Name + Special(id, appendSp);
    }

    public static string UnitIdToUnitNameWithTag(long id, bool appendSp)
    {
        var card = RegularPrint(id);
        if (card?.NameWithTag == "") card.NameWithTag = UnitTextTable?[card.Id]?.Name ?? "";
        return string.IsNullOrEmpty(card?.NameWithTag) ? Digits(RegularPrintId(id)) : card.NameWithTag + Special(id, appendSp);
    }

    public static string UnitIdToPhonetic(long id) => UnitTextTable?[id]?.Phonetic ?? Digits(id);
    public static string UnitIdToFlavorText(long id) => UnitTextTable?[id]?.Flavor ?? Digits(id);
    public static string UnitIdToIllustrator(long id) => UnitTextTable?[id]?.Illustrator ?? Digits(id);

    /// <summary>If a tag isn't closed, the rest of the name is removed with it.</summary>
    private static string RemoveTagFromUnitName(string name) => UnitTag().Replace(name, "");

    private static long RegularPrintId(long id) => id - id % 10 + 1;
    private static UnitRecord? RegularPrint(long id) => UnitTable?[RegularPrintId(id)];
    private static string Special(long id, bool appendSp) => appendSp && IsSpUnitId(id) ? " SP" : "";

    [GeneratedRegex("<[^>]*(>|$)")]
    private static partial Regex UnitTag();
}
