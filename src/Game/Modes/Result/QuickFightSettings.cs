using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What the result screen needs to know about fights that were settled without being played.</summary>
public static class QuickFightSettings
{
    public static SettingData Of(FightType type, string session, long[] missions, long characterId)
    {
        var settings = new SettingData
        {
            FightType = type,
            IsSinglePlayer = true,
            IsQuickFight = true,
            Missions = [.. missions.Select(id => new SettingData.Mission { Id = id })],
        };
        settings.P1!.SessionId = session;
        if (gv.GetDeckAtDeckId(GameData.GetLastSelectedDeckId(type)) is { } deck) settings.P1.SkinId = deck.FightSkinId;
        (settings.P2!.UserName, settings.P2.ClanId) = (GameData.CharacterIdToCharacterName(characterId), GameData.CharacterIdToClanId(characterId));
        return settings;
    }
}
