namespace Client.Scenes.Fight;

/// <summary>What commands do besides changing the state: rows in the fight log, faces, events for the abilities.</summary>
public abstract partial class CommandBase
{
    protected static void AddBannerLog(LogManager log, PlayerContext player, string text) => log.AddBanner(player, text);
    protected static void Add1UnitLog(LogManager log, PlayerContext player, string text, UnitContext? unit, int indentOffset) =>
        log.Add1Unit(player, text, unit, indentOffset);
    protected static void Add2UnitsLog(LogManager log, PlayerContext player, string text, UnitContext? unit0, UnitContext? unit1, int indentOffset) =>
        log.Add2Units(player, text, unit0, unit1, indentOffset);
    protected static void AddAttackLog(
        LogManager log, PlayerContext player, string text, UnitContext? unit0, int power0, UnitContext? unit1, int power1, int indentOffset) =>
        log.AddAttack(player, text, unit0, power0, unit1, power1, indentOffset);
    protected static void AddBoostLog(LogManager log, PlayerContext player, string text, UnitContext? unit, int indentOffset) =>
        log.AddBoost(player, text, unit, indentOffset);

    /// <summary>"Flips 1 and 2 more"; a single card has its own text.</summary>
    protected static string CardsText(string id, int count) => count == 1 ? GameData.GetLocalizedText(id + "_ONE") : GameData.GetLocalizedText(id, count - 1);

    /// <summary>The units on the circles, side by side.</summary>
    protected static IEnumerable<UnitContext> FieldUnits(params PlayerContext?[] players) =>
        players.SelectMany(player => player?.FieldUnits ?? []).Where(UnitContext.IsValid).OfType<UnitContext>();

    /// <summary>The score: the opponent's damage, then the local player's.</summary>
    protected static void AddDamageBanner(ModelFight model, PlayerContext player) =>
        AddBannerLog(model.LogManager, player, GameData.GetLocalizedTextWithFormat("FIGHT-LOG-DAMAGE_BANNER", model.Context.P2.Damage, model.Context.P1.Damage));

    protected static void SetEmotionExpression(PlayerContext player, UIEmotion.Expression expression) => player.Emotion?.SetExpression(expression);

    protected static void AddInductions(IFightContext? context, params IInduction[] inductions) => context?.AbilityManager?.AddInduction(inductions);

    /// <summary>The event comes first, while the unit isn't in the drop zone yet.</summary>
    protected static void DropWithInduction(UnitContext unit, ZoneId fromZone, PlayerContext player, IFightContext context, int sourceId)
    {
        AddInductions(context, new InductionWhenDrop(context.FightPhase, unit, fromZone, context.UniqueIdToUnit(sourceId)));
        player.DropUnit(unit);
    }

    /// <summary>Warns a player whose library is nearly empty.</summary>
    protected static void TryShowMessageWhenLibraryCardMove(PlayerContext player, ModelFight model)
    {
        if (!InstantMessageHelper.GetShouldShow(player) || player.LibraryUnitCount is < 1 or > 3) return;
        FightUtil.FightVoicePlay(player, "LibraryOut");
        model.RequestInstantMessage(InstantMessageId.LibraryNearZero, isPerpetual: false);
    }
}
