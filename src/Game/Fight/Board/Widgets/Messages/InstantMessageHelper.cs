namespace Client.Scenes.Fight;

/// <summary>Chooses the right hint. Most are only for a player who plays by hand on this client.</summary>
public static class InstantMessageHelper
{
    private const int FullHand = 7;

    private static readonly Dictionary<InstantMessageId, string> TextIds = new()
    {
        [InstantMessageId.TimeOutAlly] = "FIGHT-IM_TIMEOUT",
        [InstantMessageId.TimeOutOppo] = "FIGHT-IM_TIMEOUT_OPPO",
        [InstantMessageId.EmoteLastCount] = "FIGHT-EMOTE_LASTCOUNT",
        [InstantMessageId.EmoteOverCount] = "FIGHT-EMOTE_OVERCOUNT",
        [InstantMessageId.EmoteAlreadyFinal] = "FIGHT-EMOTE_ALREADY_FINAL",
        [InstantMessageId.EmoteFinal] = "FIGHT-EMOTE-TYPE_FINAL",
        [InstantMessageId.EmoteGreeting] = "FIGHT-EMOTE-TYPE_GREETING",
        [InstantMessageId.EmotePraise] = "FIGHT-EMOTE-TYPE_PRAISE",
        [InstantMessageId.EmoteThink] = "FIGHT-EMOTE-TYPE_THINK",
        [InstantMessageId.EmoteSurprise] = "FIGHT-EMOTE-TYPE_SURPRISE",
        [InstantMessageId.EmoteFinalReady] = "FIGHT-EMOTE-TYPE_FINALREADY",
    };

    /// <summary>Most texts are named after their message.</summary>
    public static string TextIdOf(InstantMessageId id) => TextIds.GetValueOrDefault(id) ?? $"FIGHT-IM_{id.ToString().ToUpperInvariant()}";

    public static string GetText(InstantMessageId id)
    {
        if (id == InstantMessageId.None || !Enum.IsDefined(id)) return "";
        var (key, text) = (TextIdOf(id), GameData.GetLocalizedText(TextIdOf(id)));
        return text == key && !DebugHelper.IsDebugBuild ? "" : text;
    }

    public static bool GetShouldShow(PlayerContext? player) => player != null && player.IsOwner && player.IsManualOperation;

    /// <summary>Says why this ride phase is skipped.</summary>
    public static void TryRequestWhenRideDisable(ModelFight model, PlayerContext player)
    {
        var grade = player.SpearheadUnit?.Grade ?? 0;
        if (!GetShouldShow(player) || player.HandUnits.Exists(unit => unit.Grade == grade || unit.Grade == grade + 1)) return;
        if (grade == 3) model.RequestInstantMessage(InstantMessageId.NotingGrade3Skip, false);
        else model.RequestInstantMessage(
            InstantMessageId.NotingGradeSkip_N, false, NumberTextHelper.ToFullWidth(grade), NumberTextHelper.ToFullWidth(grade + 1));
    }

    public static void TryRequestWhenHandMax(ModelFight model, PlayerContext player)
    {
        if (GetShouldShow(player) && player.HandCardCount > FullHand) model.RequestInstantMessage(InstantMessageId.HandNearMax, false, FightDefines.MaxHand);
    }

    /// <summary>At the start of a turn there is still time to hurry, or to take over from the computer.</summary>
    public static void TryRequestWhenDeckRunsOut(ModelFight model, PlayerContext player)
    {
        if (player is { IsOwner: true, RunsOut: true }) model.RequestInstantMessage(InstantMessageId.LibraryNearZero, false);
    }

    /// <summary>The last time-out ends the fight, and needs no hint.</summary>
    public static void TryRequestWhenTimeOut(ModelFight model, PlayerContext player)
    {
        if (player.TimeOutCount < GameData.GetFightTimeOutMax())
            model.RequestInstantMessage(player.IsOwner ? InstantMessageId.TimeOutAlly : InstantMessageId.TimeOutOppo, false);
    }

    public static void TryRequestWhenActivateError(ModelFight model, ActivateError error)
    {
        if (error is >= ActivateError.NotsRequirement and <= ActivateError.OtherThanMainPhase)
            model.RequestInstantMessage(InstantMessageId.NotsRequirement + (int)error - 1, false);
    }

    public static void TryRequestWhenCanNotAttack(ModelFight model, UnitContext offence, UnitContext defence)
    {
        var reason = WhyNot(offence, defence);
        if (reason != InstantMessageId.None) model.RequestInstantMessage(reason, false);
    }

    public static InstantMessageId WhyNot(UnitContext offence, UnitContext defence)
    {
        if (offence.IsAlly(defence)) return InstantMessageId.None;
        var blocked = defence.Player?.HasIntercept == true && !offence.IgnoreIntercept && (!defence.HasInterceptSkill || !defence.IsSpearhead)
            ? InstantMessageId.AttackForNotIntersept : InstantMessageId.None;
        if (offence.CanAimRear) return blocked;
        if (offence.CanAimRearOpposite)
            return defence.IsRearPlaced && defence.CircleId != FightUtil.FlipCircleId(FightUtil.SwapCircleId(offence.CircleId))
                ? InstantMessageId.AttackForDiagonallyRear
                : blocked;
        return defence.IsRearPlaced ? InstantMessageId.AttackForRearUnit : defence.IsSpearhead ? InstantMessageId.AttackForNotIntersept : blocked;
    }
}
