using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What decks wear: the defaults, and what the player owns.</summary>
public static class SupplyHelper
{
    public static long GetDefaultFightBgId() => GameData.FightBgTable?.Records.FirstOrDefault()?.Id ?? 0;
    public static long GetDefaultSleeveId() => GameData.SleeveTable?.Records.FirstOrDefault()?.Id ?? 0;
    /// <summary>The clan's own sleeve, if the player has it.</summary>
    public static long GetDefaultSleeveId(long clanId) =>
        GameData.ClanDataTable?[clanId] is { SleeveId: var own } && HasSleeve(own) ? own : MenuDefines.DefaultSleeveId;
    /// <summary>The clan's first fighter.</summary>
    public static long GetDefaultSkinId(long clanId) => GameData.ClanIdToDefaultCharacterFightSkinId(clanId);

    public static bool HasFightBg(long id) => gv.Instance?.UserFightBGList?.Exists(owned => owned.FightBGId == id) ?? false;
    public static bool HasSleeve(long id) => gv.Instance?.UserSleeveList?.Exists(owned => owned.SleeveId == id) ?? false;
    public static bool HasSkin(long id) => gv.Instance?.UserFightSkinList?.Exists(owned => owned.FightSkinId == id) ?? false;
}
