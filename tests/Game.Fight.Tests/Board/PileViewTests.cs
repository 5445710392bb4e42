using Plinth.Process;

namespace Sixfold.Tests.Fight.Board;

/// <summary>Looks into piles, through the queue that the fight scene uses.</summary>
public class PileViewTests
{
    private readonly BoardStage _board = new("P1 S=3 R3=1 hand=1 drop=1,2,3,1,2,3,1,2,3,1,2,3,1,2,3,1,2,3 dmg=1,2/ bind=1/ lib=1,2,3,1 | P2 S=3 hand=1 drop=2 bind=1,2/ lib=1,1");

    [Fact]
    public void The_newest_card_comes_first_and_tabs_lead_to_the_other_side()
    {
        var before = World.FindAll<CardNodes>().Count;
        var view = Open<LayerZoneView>(_board.P1, OverlayId.Drop);
        Assert.Equal(_board.P1.DropUnits.AsEnumerable().Reverse(), view.Copies.CopyCards.Select(card => card.Unit));
        // More cards than fit: the view starts with the newest.
        _board.Stage.Play("tap copy/0\nwait 0.2");
        Assert.Same(_board.P1.DropUnits[^1], view.BrowsingCard?.Unit);
        _board.Stage.Play("tap Fight_ZoneView/Other\nwait 0.3");
        Assert.Equal(_board.P2.DropUnits, view.Copies.CopyCards.Select(card => card.Unit!));
        _board.Stage.Play("tap Fight_ZoneView/Exit\nwait 0.5");
        Assert.Null(_board.Model.OverlayLayer);
        Assert.Equal(before, World.FindAll<CardNodes>().Count);
    }

    /// <summary>The newest bound card of each side lies face down.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_their_owner_can_read_face_down_cards(int side, bool isRead)
    {
        var view = Open<LayerZoneView>(_board.Model.Context.Players[side], OverlayId.Bind);
        _board.Stage.Play("tap copy/0\nwait 0.2");
        Assert.Equal(isRead, view.BrowsingCard != null);
        if (side == 0) return;
        _board.Stage.Play("tap copy/1\nwait 0.2");
        Assert.Same(view.Copies.CopyCards[1], view.BrowsingCard);
    }

    /// <summary>Cards that are face down for the player stay hidden, and decks can't be read. The board's own cards stay where they are.</summary>
    [Fact]
    public void The_field_view_opens_what_its_player_may_know()
    {
        var before = World.FindAll<CardNodes>().Count;
        var view = Open<LayerZoneField>(_board.P1, OverlayId.Field);
        foreach (var (unit, isRead) in ((UnitContext?, bool)[])[(_board.P1.HandUnits[0], true), (_board.P2.HandUnits[0], false), (_board.P2.SpearheadUnit, true), (_board.P2.DropUnits[0], true)])
        {
            var tap = $"tap copy/{view.Copies.CopyCards.FindIndex(card => card.Unit == unit)}\nwait 0.2";
            _board.Stage.Play(tap);
            Assert.Equal(isRead ? unit : null, view.BrowsingCard?.Unit);
            // The details lie over other cards.
            if (isRead) _board.Stage.Play(tap);
        }

        Assert.Throws<ScriptFailure>(() => _board.Stage.Play($"tap copy/{view.Copies.CopyCards.FindLastIndex(card => card.IsOwners)}"));
        _board.Stage.Play("tap Fight_ZoneField/Exit\nwait 0.5");
        Assert.Null(_board.Model.OverlayLayer);
        Assert.Equal(before, World.FindAll<CardNodes>().Count);
    }

    [Fact]
    public void The_field_view_adds_the_booster_to_its_attacker()
    {
        var (fight, attack) = (_board.Model.Context, _board.Model.Context.AttackContext);
        fight.SetTurnProgress(TurnProgressId.DriveStep_SelectPowerPlus);
        attack.SetOffenceUnit(_board.P1.SpearheadUnit);
        attack.SetBoosterUnit(_board.P1.GetFieldUnitAt(CircleId.R3));
        attack.SetDefenceUnit(_board.P2.SpearheadUnit);
        var view = Open<LayerZoneField>(_board.P1, OverlayId.Field);
        Assert.Equal([attack.GetOffenceUnit()!.TotalPower + attack.GetBoosterUnit()!.TotalPower, attack.GetDefenceUnit()!.TotalPower], view.UIBattlePowers.Select(label => label.Power));
        Assert.Equal([true, false], view.BoostIcons.Select(icon => icon.Object.Active));
        Assert.Same(view.GetCircleController(0, CircleId.R3).Transform, view.BoostIcons[0].Parent);

        // There is nothing left to decide.
        fight.SetTurnProgress(TurnProgressId.BattlePhase_Playable);
        _board.Stage.Frames(30);
        Assert.Null(_board.Model.OverlayLayer);
    }

    [Fact]
    public void Each_pile_has_a_screen_of_its_own()
    {
        Assert.Equal(_board.P1.DropUnits.AsEnumerable().Reverse(), Shown<LayerZoneDrop>());
        Assert.Equal(_board.P1.DamagedUnits.Where(UnitContext.IsValid), Shown<LayerZoneDamage>());
        Assert.Equal(_board.P1.BindUnits.Concat(_board.P2.BindUnits), Shown<LayerZoneBind>());

        UnitContext?[] Shown<T>() where T : LayerViewBase
        {
            var units = Open<T>(_board.P1, OverlayId.None).Copies.CopyCards.Select(card => card.Unit).ToArray();
            _board.Stage.Play($"tap Fight_{typeof(T).Name["Layer".Length..]}/Exit\nwait 0.5");
            Assert.Null(_board.Model.OverlayLayer);
            return units;
        }
    }

    [Theory]
    [InlineData("Decide", "1 2 0 3")]
    [InlineData("Cancel", "0 1 2 3")]
    public void A_deck_takes_the_order_that_was_decided(string button, string order)
    {
        var before = _board.P1.LibraryUnits.ToArray();
        var view = Open<LayerDeckView>(_board.P1, OverlayId.None);
        _board.Stage.Play($"drag copy/0 200,0 0.4\nwait 0.5\ntap Fight_DeckView/{button}\nwait 0.5");
        Assert.Equal(order, string.Join(' ', _board.P1.LibraryUnits.Select(unit => Array.IndexOf(before, unit))));
        Assert.Empty(view.Copies.CopyCards);
        Assert.Null(_board.Model.FocusedLayer);
    }

    [Fact]
    public void Tips_turn_by_button_and_finger_and_stop_at_their_ends()
    {
        var view = Open<LayerTips>(_board.P1, OverlayId.None);
        foreach (var (touch, page) in (ReadOnlySpan<(string, int)>)[("tap Fight_Tips/SelectNextPage", 1), ("drag Fight_Tips/Tip1 -200,0 0.3", 2), ("drag Fight_Tips/Tip2 40,0 0.3", 2), ("tap Fight_Tips/SelectPrevPage", 1), ("drag Fight_Tips/Tip1 200,0 0.3", 0), ("drag Fight_Tips/Tip0 200,0 0.3", 0)])
        {
            _board.Stage.Play($"{touch}\nwait 0.6");
            Assert.Equal(page, view.CurrentPage);
        }

        _board.Stage.Play("tap Fight_Tips/Exit\nwait 0.3");
        Assert.Null(_board.Model.FocusedLayer);
    }

    [Fact]
    public void The_log_screen_shows_what_happened_and_leaves_the_board_as_it_was()
    {
        _board.Model.LogManager.Add1Unit(_board.P1, "FIGHT-LOG-DRAW", _board.P1.HandUnits[0], 0);
        var view = Open<LayerLog>(_board.P1, OverlayId.None);
        Assert.Same(_board.Model.LogManager.Records[^1], Assert.Single(view.LogPage!.Viewer!.Records).Log);
        _board.Stage.Play("tap Fight_Log/Info\nwait 0.3\ntap Fight_Log/Legend/Close\nwait 0.3\ntap Fight_Log/LogPage/Head/Back\nwait 0.5");
        Assert.Null(_board.Model.FocusedLayer);
        Assert.True(_board.Model.MainCamera!.Object.Active);
    }

    /// <summary>Screens share the panel, and the log doesn't tick after it has closed it. A leftover panel would cover the next question's buttons.</summary>
    [Fact]
    public void A_panel_closed_by_one_screen_shows_the_cards_of_the_next()
    {
        foreach (var card in (CardNodes[])[_board.P1.HandCards[0], _board.P1.GetCircleCardAt(CircleId.S)!])
        {
            var copies = new CardCopies();
            copies.SetModel(_board.Model);
            copies.ShowPanel(_board.Model.ObjectFolder);
            copies.Browse(card, UnitInfoMode.Log);
            for (var i = 0; i < 30; i++)
            {
                _board.Stage.Frames();
                copies.Tick(Clock.Delta, static () => { });
            }

            Assert.Same(card.Unit, copies.UnitInfo!.CurrentUnit);
            copies.HidePanel();
        }
    }

    private T Open<T>(PlayerContext player, OverlayId pile) where T : SceneLayerBase
    {
        SceneLayerBase? view = null;
        World.Find<Sixfold.Game.Demo.Gallery.SceneGalleryBoard>()!.Look("Fight_" + typeof(T).Name["Layer".Length..], player.Index, pile, screen => view = screen);
        for (var frames = 0; view == null; frames++)
        {
            Assert.True(frames < 600, "the screen doesn't load");
            _board.Stage.Frames();
        }

        _board.Stage.Frames(30);
        return (T)view;
    }
}
