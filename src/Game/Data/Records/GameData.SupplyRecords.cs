using Server.Common;

namespace Client.DataModel;

/// <summary>What decks can be equipped with.</summary>
public enum SupplyCategory { Skin, Sleeve, FightBG, Max }

/// <summary>Skins, sleeves and backgrounds that the player has looked at: the others have a badge.</summary>
public sealed partial class GameData
{
    public static string GetPrefsKeyOfLookedSupply(SupplyCategory category) => PrefsKeyWithEnvironment("Menus.Looked" + category);

    public static long[]? GetLookedSupplyIds(SupplyCategory category) => ReadIds(GetPrefsKeyOfLookedSupply(category));
    public static bool ContainsLookedSupplyId(SupplyCategory category, long value) => GetLookedSupplyIds(category)?.Contains(value) ?? false;

    public static void SetLookedSupplyId(SupplyCategory category, long value)
    {
        if (category == SupplyCategory.Max || value == 0 || ContainsLookedSupplyId(category, value)) return;
        WriteIds(GetPrefsKeyOfLookedSupply(category), [.. GetLookedSupplyIds(category) ?? [], value]);
    }

    /// <summary>Fighters play with their own clan's decks. Those of the loose leaves go with everybody.</summary>
    public static bool SuitsClan(long skin, long clan) => SkinIdToClanId(skin) is var own && (own == clan || own == DeckRules.AnyClan);

    /// <summary>Counts the clan's skins and all sleeves.</summary>
    public static int GetNotLookedSupplyCount(long clanId)
    {
        var player = gv.Instance;
        var skins = player?.UserFightSkinList?.Where(skin => SuitsClan(skin.FightSkinId, clanId))
            .Count(skin => !ContainsLookedSupplyId(SupplyCategory.Skin, skin.FightSkinId)) ?? 0;
        var sleeves = player?.UserSleeveList?.Count(sleeve => !ContainsLookedSupplyId(SupplyCategory.Sleeve, sleeve.SleeveId)) ?? 0;
        return skins + sleeves;
    }

    public static bool ContainsNotLookedSupply(long clanId) => GetNotLookedSupplyCount(clanId) > 0;
}
