using Server.Common;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.Board;

/// <summary>The displays around the board.</summary>
public class DisplayTests
{
    [Theory]
    // The first banner appears at once, the following ones with a transition.
    [InlineData(0, -1, FightPhase.Ride, 0, 12)]
    [InlineData(2, 0, FightPhase.Main, 0, 3)]
    [InlineData(3, 0, FightPhase.Battle, 0, 4)]
    [InlineData(3, 0, FightPhase.End, 0, 6)]
    [InlineData(23, 1, FightPhase.End, 1, 26)]
    [InlineData(4, 0, FightPhase.End, 0, 5)]
    [InlineData(5, 0, FightPhase.Loop, 0, 5)]
    // The other player's turn: first this one ends, then the ride phase follows.
    [InlineData(5, 0, FightPhase.Stand, 1, 9)]
    [InlineData(9, 1, FightPhase.Draw, 1, 0)]
    [InlineData(9, 1, FightPhase.Ride, 1, 22)]
    [InlineData(29, 0, FightPhase.Ride, 0, 2)]
    [InlineData(2, 0, FightPhase.Battle, 0, 14)]
    public void Phases_follow_each_other_on_the_banner(int before, int initiative, FightPhase phase, int next, int expected) =>
        Assert.Equal(expected, UIPhaseInfo.NumberAfter(before, initiative, phase, next));

    [Theory]
    [InlineData("P1 S=3 R1=2 | P2 S=3 R1=1 R4=1", CircleId.R1, CircleId.R4, InstantMessageId.AttackForRearUnit)]
    [InlineData("P1 S=3 R1=2 | P2 S=3 R1=1", CircleId.R1, CircleId.R1, InstantMessageId.None)]
    public void A_refused_attack_says_why(string position, CircleId from, CircleId at, InstantMessageId expected)
    {
        var fight = Fixture.Read(LabFight.Begin(1), position).Fight;
        Assert.Equal(expected, InstantMessageHelper.WhyNot(fight.P1.GetFieldUnitAt(from)!, fight.P2.GetFieldUnitAt(at)!));
    }

    /// <summary>Even players who let the computer play: they can still take over.</summary>
    [Theory]
    [InlineData("lib=1,1,1,1,1", true)]
    [InlineData("lib=1,1,1,1,1,1", false)]
    public void Players_low_on_cards_are_warned(string deck, bool expected)
    {
        var board = new BoardStage($"P1 S=3 {deck} | P2 S=3 lib=1");
        board.P1.IsCpuOperation = true;
        InstantMessageHelper.TryRequestWhenDeckRunsOut(board.Model, board.P1);
        board.Stage.Frames(2);
        Assert.Equal(expected, board.Model.InstantMessage!.RequestId == InstantMessageId.LibraryNearZero);
        Assert.Equal(expected, World.FindAll<UIZonePanel>().Single(panel => panel.PlayerIndex == 0).FewCards!.Object.Active);
    }

    [Fact]
    public void A_question_short_of_room_explains_its_words_separately()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        LabContent.Load();
        var (text, words) = (new SceneObject("Text").Add<Label>(), new SceneObject("Words").Add<Label>());
        words.Transform.SizeDelta = new(900, 200);
        var herald = GameData.UnitTable!.Records.Find(card => card.Name == "Morning Herald")!;
        new AbilityNote { AbilityLabel = text, WordsLabel = words }.Show(board.Model, board.P1.SpearheadUnit, herald.AbilityIds[0]);
        Assert.Equal(GameData.GetAbilityText(herald.AbilityIds[0], false), text.Text);
        Assert.Equal(string.Join('\n', GameData.GetKeywordNotes([herald.AbilityIds[0]])), words.Text);
        Assert.Contains("Flip: ", words.Text);
    }

    /// <summary>A lead of grade 3 reveals two cards. Only triggers don't return to the deck, and a draw trigger takes another card with it.</summary>
    [Theory]
    [InlineData("S=2 lib=1", true)]
    [InlineData("S=2 lib=1,1c", false)]
    [InlineData("S=2 lib=1,1d", true)]
    [InlineData("S=3 lib=1,1", false)]
    [InlineData("S=3 lib=1,1c", true)]
    [InlineData("S=3 lib=1,1c,1c", false)]
    [InlineData("S=3 lib=1,1,1d", true)]
    [InlineData("S=3 lib=1,1,1d,1d", true)]
    public void A_lead_whose_reveal_may_take_the_last_card_is_known(string side, bool expected) =>
        Assert.Equal(expected, Fixture.Read(LabFight.Begin(1), $"P1 {side} | P2 S=3 lib=1").Fight.P1.SpearheadUnit!.MayTakeLastCard);

    /// <summary>From target to target: a player who compares them doesn't wait for a number that counts up.</summary>
    [Fact]
    public void Totals_are_exact_at_once_while_aiming()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var total = board.P1.UIContext!.BattlePower!;
        total.Setup(board.P1, [board.P1.SpearheadUnit]);
        total.Object.Active = true;
        board.Stage.Frames(2);
        foreach (var more in new[] { 3000, 0 })
        {
            total.Expect(more, 0);
            board.Stage.Frames();
            Assert.Equal(board.P1.SpearheadUnit!.TotalPower + more, total.DisplayPower);
        }
    }

    /// <summary>Another lead of the same grade is allowed as well.</summary>
    [Theory]
    [InlineData("1,2,3", "2")]
    [InlineData("1,3", "1")]
    public void The_next_lead_glows(string hand, string expected)
    {
        var me = new BoardStage($"phase=ride P1 S=1 hand={hand} | P2 S=1").P1;
        me.IsSelectableHandUnit = SceneFight.CanRideHandUnit;
        me.SetSelectableHandCards(useGlow: true);
        Assert.Equal(expected, string.Join(',', me.HandCards.Where(card => card.IsGlowing).Select(card => card.Unit!.Grade)));
    }

    /// <summary>But never over another explanation.</summary>
    [Fact]
    public void Automatic_events_are_explained_twice()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var bar = board.Model.MainLayerContext!.InterfaceBar!;
        InterfaceInfo[] told = [Hit(0), Hit(300), Hit(300), Hit(300)];
        Assert.Equal([InterfaceInfo.Told_Shield, InterfaceInfo.Told_Shield, InterfaceInfo.None, InterfaceInfo.None], told);

        InterfaceInfo Hit(int frames)
        {
            board.Stage.Frames(frames);
            board.Run("a shield", new CommandAddPower(3, Expiration.Turn, FightDefines.ShieldBoost, CommandAddPower.Reason.Shield, 0));
            return bar.CurrentId;
        }
    }

    [Theory]
    [InlineData(RankFightRankId.E1, InterfaceInfo.Call_Drag)]
    [InlineData(RankFightRankId.D3, InterfaceInfo.None)]
    public void Hints_end_with_the_beginners_ranks(RankFightRankId rank, InterfaceInfo expected)
    {
        _ = new Stage();
        new SceneObject("player").Add<gv>().My = new() { Rank = (int)rank };
        Assert.Equal(expected, ModelFight.HintFor(InterfaceInfo.Call_Drag));
    }

    [Theory]
    [InlineData(InterfaceInfo.Told_FewLights, TurnProgressId.MainPhase_Playable, TurnProgressId.BattlePhase_Playable)]
    [InlineData(InterfaceInfo.Told_Together, TurnProgressId.BattlePhase_Playable, TurnProgressId.Battle_Start)]
    public void Advice_leaves_when_nobody_can_follow_it(InterfaceInfo advice, TurnProgressId inTime, TurnProgressId tooLate)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var bar = board.Model.MainLayerContext!.InterfaceBar!;
        bar.Explain(advice);
        Assert.Equal([advice, InterfaceInfo.None], [At(inTime), At(tooLate)]);

        InterfaceInfo At(TurnProgressId progress)
        {
            board.Model.Context.SetTurnProgress(progress);
            board.Stage.Frames(30);
            return bar.CurrentId;
        }
    }

    [Fact]
    public void The_player_chooses_between_a_units_two_abilities()
    {
        var board = new BoardStage("P1 S=3 dmg=1 soul=1 | P2 S=3");
        var unit = board.P1.SpearheadUnit!;
        var used = GameData.AbilityTable!.Records.Where(ability => ability.TypeId == (int)AbilityType.Activated && AbilityUtil.IsExsitsArea(unit, ability)).Take(2).ToArray();
        foreach (var ability in used) unit.AddAbility(new(ability.Id, Expiration.Turn, unit.UniqueId));
        // On this board a short touch anywhere puts the card away.
        board.Stage.Play("tap P1/S\nuntil AbilityButton usable\npress AbilityButton\nwait 0.8\nrelease\nwait 0.2\npress Tab1\nwait 0.8\nrelease\nwait 0.2");
        Assert.Equal(used[1].Id, board.Model.MainLayerContext!.UnitInfo!.ActivatedAbility!.Id);
    }
}
