using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A fight against the computer: the player's first good deck meets any other. It leads back to the tab.</summary>
public static class PracticeFight
{
    /// <summary>False without a deck to fight with.</summary>
    public static bool PushStateBegin(StateStack s)
    {
        var own = gv.Instance?.UserDeckList?.Find(CanFight);
        if (own == null || GameData.DeckTable?.Records is not { Count: > 0 } others) return false;
        var settings = new SettingData();
        var (player, computer) = (settings.P1!, settings.P2!);
        player.Setup(own);
        computer.Setup(others[Chance.Show.Int(0, others.Count)].Id, overrideUserName: true);
        computer.UserId = player.UserId + 1;
        (player.IsCpu, computer.IsCpu) = (false, true);
        (player.ShouldShuffle, computer.ShouldShuffle, player.ShouldShowHand, computer.ShouldShowHand) = (true, true, true, false);
        foreach (var side in settings.Players) side.RandSeed = (uint)Chance.Decide.Int(1, int.MaxValue);
        settings.PreemptiveUserId = Chance.Decide.Int(0, 2) == 0 ? player.UserId : computer.UserId;
        ModelFight.SetSettingData(settings);
        FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
        MenuStateDelegates.PushStateTransition(s, "Fight", null);
        return true;
    }

    private static bool CanFight(gv.UserDeck deck)
    {
        var model = new ModelDeck(deck);
        model.SetCanUseFightDeck();
        return model.CanUseFightDeck;
    }
}
