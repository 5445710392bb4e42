using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>Which clans a player can use.</summary>
public static class ClanHelper
{
    public enum ClanState { Unimplemented, Locked, Unlocked, OpenLock }

    public static bool WithinClanDate(long clanId) => NotBuilt.Answer(true);
    public static ClanState GetClanState(long clanId) => NotBuilt.Answer(ClanState.Unlocked);
    public static bool HasClanCard(ClanDataRecord? clan) => NotBuilt.Answer(false);
}
