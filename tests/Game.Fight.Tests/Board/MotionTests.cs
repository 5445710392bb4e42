using System.Numerics;

namespace Sixfold.Tests.Fight.Board;

public class MotionTests
{
    private const string Side = "S=3 R1=2 R4=1 R2=1 hand=1,2,3,1,0,2x soul=1,1,1 dmg=1,1,1 drop=1,2,1 lib=1c,2c,3c,1c,2c,3c,1c,2c,3c,1c,2c,3c,1c,2c,3c,1c";

    /// <summary>One after the other on the same board: each starts from what the previous one has left.</summary>
    private static readonly (string Name, Func<PlayerContext, ICommand> Command)[] Steps =
    [
        ("draw", side => new CommandDraw(side.PreemptiveId, 2, CommandDraw.ReasonId.None, 0, false)),
        ("call", side => new CommandCall(CircleId.R5, side.HandUnits[0].UniqueId)),
        ("ride", side => new CommandRide(side.HandUnits[1].UniqueId)),
        ("move", side => new CommandMove(side.GetFieldUnitAt(CircleId.R2)!.UniqueId)),
        ("swap", side => new CommandSwap(side.GetFieldUnitAt(CircleId.R1)!.UniqueId, side.GetFieldUnitAt(CircleId.R4)!.UniqueId)),
        ("rest", side => new CommandRest(side.SpearheadUnit!.UniqueId, CommandRest.Reason.None, 0)),
        ("stand", side => new CommandStand(side.SpearheadUnit!.UniqueId, CommandStand.StandReason.None, 0)),
        ("counter blast", side => new CommandCounterCorB([side.DamagedUnits[0]!.UniqueId, side.DamagedUnits[1]!.UniqueId], CommandCounterCorB.ReasonId.None, 0)),
        ("soul blast", side => new CommandSoulBlast([side.SoulUnits[0].UniqueId, side.SoulUnits[1].UniqueId], 0)),
        ("soul charge", side => new CommandSoulCharge([side.LibraryUnits[0].UniqueId], 0)),
        ("to the soul", side => new CommandSendToSoul([side.HandUnits[0].UniqueId], CommandSendToSoul.LogTagId.None, 0)),
        ("damage", side => new CommandSendToDamage(side.LibraryUnits[0].UniqueId, CommandSendToDamage.LogTagId.None, false, false, 0)),
        ("heal", side => new CommandHeal(side.DamagedUnits[0]!.UniqueId, CommandHeal.HealReason.None)),
        ("drop", side => new CommandDrop(side.HandUnits[0].UniqueId, CommandDrop.ReasonId.None, false, 0)),
        ("retire", side => new CommandRetire(side.GetFieldUnitAt(CircleId.R1)!.UniqueId, CommandRetire.RetireReason.None, 0)),
        ("bounce", side => new CommandBounce(side.GetFieldUnitAt(CircleId.R4)!.UniqueId, 0)),
        ("under the deck", side => new CommandReturn(side.HandUnits[0].UniqueId, true, CommandReturn.LogTagId.None, false, 0)),
        ("onto the deck", side => new CommandReturn(side.GetFieldUnitAt(CircleId.R5)!.UniqueId, false, CommandReturn.LogTagId.None, false, 0)),
        ("guard", side => new CommandSentinel(side.HandUnits[0].UniqueId)),
        ("bind", side => new CommandBind(side.HandUnits[0].UniqueId, 0, false, 0)),
        ("called by an ability", side => new CommandSuperiorCall(side.LibraryUnits[0].UniqueId, CircleId.R1, 0, false, true)),
        ("drive check", side => new CommandTakeTrigger(side.PreemptiveId, TriggerId.Critical, 1)),
        ("the checked card comes into the hand", side => new CommandDrawUnit([side.TriggerUnit!.UniqueId], true)),
    ];

    /// <summary>Whatever a card has done, it ends up in its unit's zone, exactly where a restored fight puts it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Cards_end_where_they_belong(int player)
    {
        var board = new BoardStage($"P1 {Side} | P2 {Side}");
        var side = board.Model.Context.Players[player];
        foreach (var (name, command) in Steps)
        {
            board.Run(name, command(side));
            foreach (var card in Shown(side)) Check(name, side, card);
        }
    }

    private static void Check(string name, PlayerContext side, CardNodes card)
    {
        var (place, tilt, flip, scale) = (card.Transform.Position, card.Tilt, card.Flip, card.Transform.Scale.X * card.DeformScale);
        side.SyncCardTransform(card);
        var what = $"after {name}: {card.Unit!.ZoneId} {card.Unit.CircleId}";
        Assert.True(Vector3.Distance(place, card.Transform.Position) < 0.03f, $"{what} lies at {place}, not {card.Transform.Position}");
        Assert.Equal((what, tilt, flip, MathF.Round(scale, 4)), (what, card.Tilt, card.Flip, MathF.Round(card.Transform.Scale.X * card.DeformScale, 4)));
    }

    private static IEnumerable<CardNodes> Shown(PlayerContext side) =>
        [.. side.HandCards.Concat(Enumerable.Range(1, 6).Select(id => side.GetCircleCardAt((CircleId)id))).Concat(Enumerable.Range(0, side.Damage).Select(side.GetDamageCardAt)).Append(side.GetDropCard()).Append(side.GetTriggerCard()).OfType<CardNodes>()];
}
