using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What a revealed trigger looks and sounds like.</summary>
public sealed partial class CommandTakeTrigger
{
    // By trigger, none first.
    private static readonly string[] DriveLogTexts =
        ["FIGHT-LOG-GET_DRIVE_TRIGGER_NONE", "FIGHT-LOG-GET_DRIVE_TRIGGER_CRITICAL", "FIGHT-LOG-GET_DRIVE_TRIGGER_DRAW", "FIGHT-LOG-GET_DRIVE_TRIGGER_STAND", "FIGHT-LOG-GET_DRIVE_TRIGGER_HEAL"];
    private static readonly string[] DamageLogTexts =
        ["FIGHT-LOG-GET_DAMAGE_TRIGGER_NONE", "FIGHT-LOG-GET_DAMAGE_TRIGGER_CRITICAL", "FIGHT-LOG-GET_DAMAGE_TRIGGER_DRAW", "FIGHT-LOG-GET_DAMAGE_TRIGGER_STAND", "FIGHT-LOG-GET_DAMAGE_TRIGGER_HEAL"];
    private static readonly string[] EffectNames = ["", "critical", "draw", "stand", "heal"];
    private static readonly string[] VoiceLabels = ["", "GetCritical", "GetDraw", "GetStand", "GetHeal"];

    private IEnumerator ShowTrigger(ModelFight model, PlayerContext player, CardNodes card)
    {
        model.StopExplaining(InterfaceInfo.Told_NoSign);
        var fails = IsHealTrigger && !player.CanHealTriggerExecute;
        if (IsDriveTrigger || IsHealTrigger && !fails)
        {
            SetEmotionExpression(player, UIEmotion.Expression.Pleasure);
            SetEmotionExpression(player.Oppo!, UIEmotion.Expression.Surprise);
        }

        if (fails)
        {
            SetEmotionExpression(player, UIEmotion.Expression.Normal);
            model.Explain(player.Damage == 0 ? InterfaceInfo.Told_NoDamage : InterfaceInfo.Told_NoHeal);
        }

        SoundManager.PlayFight("trigger_get");
        if (model.Context.WillExecActing)
        {
            var effect = VFXHelper.FireGlint(
                model, $"trigger_p{player.Index + 1}_{EffectNames.SafeGetElementAt((int)TriggerId)}{(fails ? "_unexploded" : "")}");
            yield return Speak(model, player, fails);
            yield return Wait.Until(this, "the trigger's effect", () => effect == null);
        }

        card.AddTweener<CardTweenMoveTrigger>();
        yield return Arrival(card);
        card.SetRaycastTarget(true);
    }

    private IEnumerator Speak(ModelFight model, PlayerContext player, bool fails)
    {
        if (fails)
        {
            yield return Pause(model.Context, 1);
            SoundManager.PlayFight("trigger_heal_failure");
            yield break;
        }

        // At the last damage only a heal trigger gets here. If more damage follows, nobody is saved yet.
        var saves = IsDamageTrigger && IsNearDefeat(player) && player.SpearheadUnit?.ExistsDamage != true;
        yield return SharedCoroutines.WaitForSeconds(0.08f);
        FightUtil.FightVoicePlay(player, saves ? "GetHealSix" : VoiceLabels.SafeGetElementAt((int)TriggerId) ?? "");
        if (saves) yield return FightUtil.SingleCutin(1, model, null, player);
    }

    /// <summary>The check revealed no trigger: fighters who aren't close to defeat look calm again.</summary>
    private static void CalmDown(PlayerContext player)
    {
        if (player.Damage < player.MaxDamage) SetEmotionExpression(player, UIEmotion.Expression.Normal);
        var other = player.Oppo!;
        if (other.Damage < other.MaxDamage)
            SetEmotionExpression(other, other.Damage < other.MaxDamage - 2 ? UIEmotion.Expression.Normal : UIEmotion.Expression.Impatience);
    }
}
