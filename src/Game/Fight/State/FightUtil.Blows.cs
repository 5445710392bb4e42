namespace Client.Scenes.Fight;

/// <summary>How a blow looks and feels. Nothing here changes the fight.</summary>
public static partial class FightUtil
{
    /// <summary>How long time stands still, how many shreds fly, how much the board trembles.</summary>
    private static readonly (float Seconds, int Shreds, float Shake) Plain = (0.07f, 12, 0.7f), Critical = (0.15f, 28, 1.6f);

    /// <summary>The attacker throws itself forward.</summary>
    public static void BeginBlow(UnitContext offence, UnitContext defence)
    {
        var (body, target) = (ToCircle(offence)?.Substance, ToCircle(defence)?.CardSlot);
        if (body != null && target != null) body.Lunge(target.Position);
    }

    /// <summary>At this instant the target is dented and thrown back, and its total begins to fall. False: it isn't the battle's target.</summary>
    public static bool BlowLands(ModelFight model, CardNodes? card)
    {
        var attack = model.Context.AttackContext;
        if (card?.Unit is not { } defence || !UnitContext.IsValid(defence) || defence.UniqueId != attack.DefenceId) return false;
        var offence = attack.GetOffenceUnit();
        var weight = offence?.Critical > 1 ? Critical : Plain;
        model.ShakeCamera(weight.Shake);
        FallToZero(defence.Player!);
        var from = ToCircle(offence)?.CardSlot;
        if (from == null || !card.IsDrawn) return true;
        var body = ToCircle(defence)?.Substance;
        if (body != null) body.Recoil(from.Position);
        if (card.TweenFinished) card.AddTweener<CardTweenDent>().From = from.Position;
        var litter = model.MainLayerContext?.Litter;
        if (litter == null) return true;
        litter.Scatter(model.Context, card.Transform.Position, from.Position, offence!.Clan, weight.Shreds);
        litter.Object.GetOrAdd<Standstill>().Hold(weight.Seconds / model.Context.TimeScale);
        return true;
    }

    /// <summary>Does nothing if the total is already falling.</summary>
    public static void FallToZero(PlayerContext player)
    {
        var panel = player.UIContext?.BattlePower;
        if (panel != null && panel.IsActive && panel.RequestPower != 0) panel.SetPower(0, overwrite: true);
    }
}
