using Client.Scenes.Fight;
using static Client.Scenes.Fight.TurnProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>The deal, the mulligan and the stand-up. Every client runs these on its own.</summary>
public sealed partial class Referee
{
    public void Start()
    {
        Deal();
        foreach (var player in Fight.Players) player.RequestMulligan(Mulligan(player));
        Begin();
    }

    /// <summary>Deals the cards that players have before their first choice.</summary>
    public void Deal()
    {
        foreach (var player in Fight.Players) PlaceLead(player);
        Fight.ResetInitiative();
        foreach (var player in Fight.Players) Deal(player);
        Fight.SetTurnProgress(Mulligan_Select);
    }

    /// <summary>Publishes in the room the cards that the local side gives back.</summary>
    public void AnnounceMulligan() => FightUtil.SetMulliganCommand(lab.Model, Fight, Fight.P1, Mulligan(Fight.P1));

    /// <summary>Begins the fight when both mulligans are known.</summary>
    public void Begin()
    {
        foreach (var player in Fight.Players) lab.Run(player.MulliganCommand!);
        Fight.SetFightPhase(FightPhase.StandUp);
        lab.Enqueue(new CommandStandUp(), Go(StandUp_Start), Go(StandUp_Main), Go(StandUp_End), new CommandEndOfPhase(FightPhase.StandUp, FightPhase.Stand));
    }

    private void PlaceLead(PlayerContext player)
    {
        var unit = player.TakeUnitFromLibrary()!;
        player.SetUnitToCircle(CircleId.S, unit);
        player.SetCardToCircle(CircleId.S, lab.Model.NewCard(unit));
    }

    private void Deal(PlayerContext player)
    {
        for (var i = 0; i < FightDefines.DealCount && player.TakeUnitFromLibrary() is { } unit; i++)
        {
            player.AddHandUnit(unit);
            player.AddHandCard(lab.Model.NewCard(unit)!);
        }
    }

    /// <summary>Cards that can't be ridden soon are given back, most of the time.</summary>
    private static CommandMulligan Mulligan(PlayerContext player)
    {
        var selected = Ids(player.HandUnits, unit => unit.Grade is 0 or 3 && !Enough(3));
        var library = player.LibraryToUniqueIds();
        int[] order = [.. library.Skip(selected.Length), .. selected];
        return new(player.PreemptiveId, selected, library[..selected.Length], [.. order.OrderBy(_ => Chance.Decide.Float())]);
    }
}
