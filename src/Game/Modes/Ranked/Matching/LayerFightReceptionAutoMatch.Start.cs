using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The way from two players to a fight.</summary>
public sealed partial class LayerFightReceptionAutoMatch
{
    private void SetPlayerData()
    {
        SettingData = new() { FightType = GameData.SelectedFightMode == FightMode.ShopTournament ? FightType.Shop : FightType.Rank };
        var own = SettingData.P1!;
        (own.RandSeed, own.ShouldShuffle, own.ShouldShowHand) = (SettingData.Player.NewSeed(), true, true);
        if (gv.GetDeckAtDeckId(DeckId) is { } deck) own.Setup(deck);
    }

    /// <summary>Fights against a computer of the player's own rank that looks like a player.</summary>
    private IEnumerator StateStartFightWithCpu_(StateStack s)
    {
        if (GetRankMatchCpuDeck() is not { } deck)
        {
            yield return StateDisconnectError_(s);
            yield break;
        }

        SettingData.IsSinglePlayer = true;
        SettingData.RoomName = "";
        SettingData.P2!.SetupRankFightCpu(deck);
        _opponent = SettingData.P2;
        yield return CoShowOpponent(s, static () => true);
        // From this row the server knows the name of the opponent in a tournament's fight.
        var name = GameData.CpuRankNameGroupTable?.Records.Find(row => GameData.GetLocalizedText(row.CpuName) == SettingData.P2.UserName)?.Id ?? 0;
        yield return CoStartFight(s, SettingData.P2.DeckId, 0, 0, name);
    }

    /// <summary>A computer's deck for the player's own rank, or for the nearest one that has any.</summary>
    private static CpuRankDataRecord? GetRankMatchCpuDeck()
    {
        var near = GameData.CpuRankDataTable?.Records.GroupBy(row => Math.Abs(row.SubRank - GetMySubRank())).MinBy(same => same.Key)?.ToArray();
        return near?[Chance.Decide.Int(0, near.Length)];
    }

    private IEnumerator StateStartFightWithPlayer_(StateStack s)
    {
        Comm.KeepPlace(SceneFight.PlaceSeconds);
        SettingData.IsSinglePlayer = false;
        SettingData.P2 = _opponent;
        (_opponent!.ShouldShowHand, _opponent.IsCpu) = (false, false);
        yield return CoStartFight(s, _opponent.FriendId, _opponent.FriendId, _opponent.ClanId);
    }

    /// <summary>Begins the fight. Both clients determine who goes first from the same two seeds.</summary>
    private IEnumerator CoStartFight(StateStack s, long id, long friendId, long clanId, long id2 = 0)
    {
        SceneFight.CommitPreemptive(SettingData);
        SharedStateDelegates.PushStateRequestStartFightApi(s, SettingData.FightType, id, DeckId, opponentFriendId: friendId, opponentClanId: clanId, id2: id2);
        yield return null;
        // The request has already shown why it was refused, for example because the tournament is over.
        if (s.Error != 0)
        {
            AutoMatchCancel(s);
            yield break;
        }

        if (GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session)
        {
            yield return StateDisconnectError_(s);
            yield break;
        }

        SettingData.P1!.SessionId = session;
        SettingData.StartTime = Director.CurrentTime;
        ModelFight.SetSettingData(SettingData);
        FightUtil.SaveSettings(SettingData, SaveDataFormat.Encrypted);
        MenuStateDelegates.PushStateTransition(s, "Fight");
    }
}
