using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Blows, and the camera that follows them.</summary>
public abstract partial class CommandBase
{
    /// <summary>From a column of the local player's side, R2 S R1, to one of the opponent's. A circle's column is its id modulo 3.</summary>
    private static readonly CameraAngleType[,] VsAngles =
    {
        { CameraAngleType.R2toR2, CameraAngleType.R2toS, CameraAngleType.R2toR1 },
        { CameraAngleType.StoR2, CameraAngleType.StoS, CameraAngleType.StoR1 },
        { CameraAngleType.R1toR2, CameraAngleType.R1toS, CameraAngleType.R1toR1 },
    };

    /// <summary>The units in battle. Without an attacker or a target there is none.</summary>
    protected static (UnitContext Offence, UnitContext? Booster, UnitContext Defence)? Battle(FightContext context)
    {
        var attack = context.AttackContext;
        var (offence, booster, defence) = (ValidUnit(context, attack.OffenceId), ValidUnit(context, attack.BoosterId), ValidUnit(context, attack.DefenceId));
        return offence == null || defence == null ? null : (offence, booster, defence);
    }

    /// <summary>Ends when the side's power panel has counted to its value.</summary>
    protected IEnumerator PowerCounted(PlayerContext player)
    {
        var panel = player.UIContext?.BattlePower;
        return Wait.Until(this, "the power panel", () => panel == null || !panel.IsBusy);
    }

    /// <summary>Only wounds of the lead unit hurt its player.</summary>
    protected static void PlayDamageVoice(UnitContext offence, UnitContext defence)
    {
        var player = defence.Player!;
        if (defence.IsSpearhead) FightUtil.FightVoicePlay(player, player.Damage >= player.MaxDamage - 2 || offence.Critical >= 2 ? "DamageBig" : "DamageSmall");
    }

    /// <summary>A shield in front of one side, facing the other.</summary>
    protected static void FireGuard(ModelFight model, PlayerContext player, Vector3 at)
    {
        var glint = VFXHelper.FireGlint(model, "guard");
        if (glint == null) return;
        glint.Transform.Position = at;
        if (player.IsOwner) glint.Transform.LocalAngles = new(180, 0, 0);
    }

    /// <summary>Where cards lie on the unit's circle; off the field, on the lead circle.</summary>
    protected static Vector3 PlaceOf(UnitContext unit) =>
        unit.Player!.GetCircleController(unit.OnCircle ? unit.CircleId : CircleId.S)?.CardSlot?.Position ?? Vector3.Zero;

    /// <summary>An attack hits a unit. If effects are skipped, the card only shakes.</summary>
    protected IEnumerator CoAttackVFXPlaying(ModelFight model, UnitContext? offence, UnitContext? defence)
    {
        if (!UnitContext.IsValid(offence) || !UnitContext.IsValid(defence) || !offence.OnCircle || !defence.OnCircle) yield break;
        var card = model.UniqueIdToCard(defence.UniqueId, createIfMissing: true);
        if (model.Context.WillSkipActing)
        {
            card?.AddTweener<CardTweenShake>().Duration = 0.12f;
            FightUtil.FallToZero(defence.Player!);
            yield return Arrival(card);
            yield break;
        }

        if (GameData.AttackVFXTable?[offence.EffectId] == null) yield break;
        IInduction[] inductions = [new InductionWhenAttack(offence, model.Context.AttackContext.GetBoosterUnit(), defence)];
        yield return CoAbilityVFXPlaying(model, offence, VFXTiming.B_AttackVFXPlayng, inductions);
        var names = VFXHelper.GetNamesShowVFXAbility(model.Context, offence, VFXTiming.IN_AttackVFXPlayng, inductions);
        FightUtil.BeginBlow(offence, defence);
        yield return names.Length == 0 ? CoAttackVFXLaunch(model, offence, [card]) : CoAbilityVFXLaunch(names, model, offence, null, [card]);
        yield return CoAbilityVFXPlaying(model, offence, VFXTiming.A_AttackVFXPlayng, inductions);
    }

    protected IEnumerator CoAttackVFXLaunch(ModelFight model, UnitContext offence, CardNodes?[] defences)
    {
        if (GameData.AttackVFXTable?[offence.EffectId] is not { Name: not "" } effect) yield break;
        if (effect.SEName != "") SoundManager.Play("fight_vfx", effect.SEName);
        if (effect.IsGlint) yield return Strike(model, effect.Name, defences);
        else yield return OnEach<VFXAttackObject>(
            model, effect.Name, defences, (attack, defence) => attack.Setup(model, CardOnCircle(model, offence), defence));
        yield return Arrival(defences);
    }

    /// <summary>Particles over each circle; card and camera shake when the blow lands.</summary>
    private static IEnumerator Strike(ModelFight model, string name, CardNodes?[] defences)
    {
        const float landing = 0.75f;
        foreach (var card in defences)
        {
            if (card == null) continue;
            var circle = card.Player?.GetCircleController(card.CircleId);
            var glint = VFXHelper.FireGlint(model, name);
            if (glint != null) glint.Transform.Position = (circle?.Transform?.Position ?? Vector3.Zero) with { Y = 1.5f };
            card.AddTweener<CardTweenShake>().Delay = landing / model.Context.TimeScale;
            if (defences.Length > 1) yield return Pause(model.Context, 0.3f);
        }
        yield return Pause(model.Context, landing);
        if (defences.Count(card => FightUtil.BlowLands(model, card)) == 0) model.ShakeCamera();
    }

    protected IEnumerator CameraRests(ModelFight model) => Wait.Until(this, "the camera", () => !model.IsCameraBusy);

    /// <summary>Turns the camera to the current battle.</summary>
    protected IEnumerator CoCameraVsAngle(ModelFight model, float waitSeconds)
    {
        if (model.Context.WillSkipActing || !SetCameraVsAngle(model, 0.18f)) yield break;
        yield return CameraRests(model);
        yield return Pause(model.Context, waitSeconds);
    }

    /// <summary>True when the camera has begun to move.</summary>
    protected bool SetCameraVsAngle(ModelFight model, float duration)
    {
        var (offence, defence) = (model.Context.AttackContext.GetOffenceUnit(), model.Context.AttackContext.GetDefenceUnit());
        if (model.CameraControl?.IsMustOrtho == true || !UnitContext.IsValid(offence) || !UnitContext.IsValid(defence)) return false;
        var (own, other) = offence.IsOwnerUnit ? (offence, defence) : (defence, offence);
        var angle = own.OnCircle && other.OnCircle ? VsAngles[(int)own.CircleId % 3, (int)other.CircleId % 3] : CameraAngleType.Default;
        return model.SetCameraAngle(angle, duration);
    }
}
