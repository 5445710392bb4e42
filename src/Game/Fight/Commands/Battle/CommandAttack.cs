using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Declares an attack; attacker and booster rest.</summary>
public sealed class CommandAttack : CommandBase
{
    public int OffenceUniqueId;
    public int BoosterUniqueId;
    public int DefenceUniqueId;

    public CommandAttack() { }
    public CommandAttack(int offenceUniqueId, int boosterUniqueId, int defenceUniqueId) =>
        (OffenceUniqueId, BoosterUniqueId, DefenceUniqueId) = (offenceUniqueId, boosterUniqueId, defenceUniqueId);
    public CommandAttack(UnitContext? offence, UnitContext? booster, UnitContext? defence)
        : this(FightUtil.ToUniqueId(offence), FightUtil.ToUniqueId(booster), FightUtil.ToUniqueId(defence)) { }

    public override CommandId Id => CommandId.Attack;

    public UnitContext? GetOffenceUnit(FightContext context) => context.UniqueIdToUnit(OffenceUniqueId);
    public UnitContext? GetBoosterUnit(FightContext context) => context.UniqueIdToUnit(BoosterUniqueId);
    public UnitContext? GetDefenceUnit(FightContext context) => context.UniqueIdToUnit(DefenceUniqueId);

    protected override void Fields(IForm f)
    {
        f.Int("OffenceUniqueId", ref OffenceUniqueId);
        f.Int("BoosterUniqueId", ref BoosterUniqueId);
        f.Int("DefenceUniqueId", ref DefenceUniqueId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var attack = context.AttackContext;
        attack.ResetCheckCount();
        (attack.OffenceId, attack.BoosterId, attack.DefenceId) = (OffenceUniqueId, BoosterUniqueId, DefenceUniqueId);
        if (Battle(context) is not (var offence, var booster, var defence))
        {
            FightUtil.HideBattlePower(context);
            yield break;
        }

        var player = offence.Player!;
        model.DisableCameraButton();
        yield return CoCameraVsAngle(model, 0.1f);
        FightUtil.ShowBattlePower(offence, defence, booster);
        SoundManager.PlayFight("power_count");
        var arrow = FightArrow.New(model, "ArrowForAttack");
        FightArrow.Lay(arrow, PlaceOf(offence), PlaceOf(defence));
        FightUtil.FightVoicePlay(player, VoiceLabel(offence, defence));

        if (booster != null) player.CollectedData.IncBoost();
        int[] rested = booster == null ? [offence.UniqueId] : [offence.UniqueId, booster.UniqueId];
        yield return new CommandRest(rested, CommandRest.Reason.Attack, 0).ExecuteCoroutine(model, context, state);
        player.CollectedData.OnAttack(offence, booster);

        yield return PowerCounted(player);
        model.DelObject(arrow);
        yield return Pause(context, 0.1f);
        yield return CoAbilityVFXPlaying(model, offence, VFXTiming.A_AttackPlaying, [new InductionWhenAttack(offence, booster, defence)]);
        AddInductions(context, new InductionWhenAttack(offence, booster, defence));
        AddAttackLog(model.LogManager, player, "FIGHT-LOG-ATTACK", offence, FightUtil.GetOffencePower(offence, booster), defence, FightUtil.GetDefencePower(defence), 0);
        if (booster != null) AddBoostLog(model.LogManager, player, GameData.GetLocalizedText("FIGHT-LOG-BOOST", booster.TotalPower), booster, 1);
    }

    /// <summary>Two times in five, fighters say how often they have attacked, unless one lead attacks the other.</summary>
    private static string VoiceLabel(UnitContext offence, UnitContext defence)
    {
        var namesTarget = Chance.Show.Int(0, 5) <= 2;
        if (defence.IsSpearhead) return namesTarget || offence.IsSpearhead ? "AttackSpearhead" : "AttackCount";
        return namesTarget && defence.IsRearguard ? "AttackRearguard" : "AttackCount";
    }

    public override string ToString() => $"{base.ToString()}, offence:{OffenceUniqueId}, booster:{BoosterUniqueId}, defence:{DefenceUniqueId}";
}
