using Client.DataModel.Tables;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What a ride shows: an ability's own effect, or the card's entrance. Fighters announce their signature cards, each once a fight.</summary>
public abstract partial class CommandBase
{
    /// <summary>Puts a card on the lead circle. If a picture shows its entrance, the card stays invisible until then.</summary>
    protected IEnumerator CoRide(ModelFight model, CardNodes card, bool isSuperior, IInduction[] inductions)
    {
        var unit = card.Unit!;
        var isAwaited = IsAwaited(model.Context, unit, inductions);
        if (isAwaited) card.AddTweener<CardTweenAwait>();
        else if (isSuperior) card.AddTweener<CardTweenSuperiorCall>().Model = model;
        else card.AddTweener<CardTweenCall>().Model = model;
        yield return Arrival(card);

        if (isAwaited) yield return CoRideCutin(model, unit, isSuperior, inductions, Lay);
        Lay();
        yield return CoAppearVFXPlaying(model, card, inductions);
        if (!isAwaited) yield return CoRideCutin(model, unit, isSuperior, inductions);

        void Lay()
        {
            card.SetCanvasAlpha(1);
            unit.Player!.SetCardToCircle(CircleId.S, card);
        }
    }

    private static bool IsAwaited(FightContext context, UnitContext unit, IInduction[] inductions) =>
        !context.WillSkipActing && (GameData.CardEntranceTable?[unit.AbilityGroupId] != null || CallFor(unit) is { AnimationId.Length: > 0 })
        && VFXHelper.GetNamesShowVFXAbility(context, unit, VFXTiming.IN_RideCutIn, inductions).Length == 0;

    private static RideVoiceRecord? CallFor(UnitContext unit) =>
        unit.Player!.ShouldAnimationRide(unit) ? FightUtil.ToRideVoiceRecord(unit.Player.Settings?.SkinId ?? 0, unit.Id) : null;

    private IEnumerator CoRideCutin(ModelFight model, UnitContext unit, bool isSuperior, IInduction[] inductions, Action? onCome = null)
    {
        var (context, player) = (model.Context, unit.Player!);
        if (context.WillSkipActing)
        {
            SoundManager.PlayFight("ride");
            yield break;
        }

        var ride = CallFor(unit);
        SpeakRide(model, unit, isSuperior, ride);
        var names = VFXHelper.GetNamesShowVFXAbility(context, unit, VFXTiming.IN_RideCutIn, inductions);
        if (names.Length > 0)
        {
            model.HideZonePanel();
            if (player.IsOwner && context.IsPlayerRole) CloseBrowsing(model);
            SoundManager.PlayFight("ride");
            yield return CoAbilityVFXLaunch(names, model, unit, null, null);
        }
        else
        {
            yield return CutIn(model, unit, ride, onCome);
        }

        model.ShowZonePanel();
        model.ActiveAbilityInfo();
    }

    private IEnumerator CutIn(ModelFight model, UnitContext unit, RideVoiceRecord? ride, Action? onCome)
    {
        // The picture would cover what a fighter of the story is saying. The player's own ride doesn't wait for that.
        if (!unit.IsOwnerUnit)
            yield return Wait.Until(this, "the story's talk", () => model.AdditionalDisplayLayer is not LayerAdditionalDisplay { IsTalkInPassing: true });
        // An ability's text that is still being read would cover the picture.
        model.DeactiveAbilityInfo();
        if (ride is { AnimationId.Length: > 0 })
        {
            CloseBrowsing(model);
            model.HideZonePanel();
            unit.Player!.AddAnimationRideUnit(unit);
            var fighter = FightUtil.OpenCutin(model);
            if (fighter == null) yield break;
            fighter.Call?.Text = GameData.GetLocalizedText(ride.CallId);
            var film = GameData.ToMovieAssetBundlePath(ride.AnimationId + ".usm");
            yield return CutIn(fighter, unit, onCome, LayerCutin.Order.AnimationRide, film == "" ? LayerCutin.Order.Ride : null);
            if (film != "") yield return CoFilm(model, film, _ => model.Context.IsTutorialFight || !TouchDispatcher.IsTouchBegan);
            yield break;
        }

        yield return CutIn(FightUtil.OpenCutin(model), unit, onCome, LayerCutin.Order.Ride);
    }

    private IEnumerator CutIn(LayerCutin? layer, UnitContext unit, Action? onCome, LayerCutin.Order order, LayerCutin.Order? then = null)
    {
        if (layer == null) yield break;
        layer.SetupCutin(unit.Player!, order, unit, then);
        yield return Wait.Until(this, "who comes in the ride's cut-in", () => layer.HasCome || !layer.IsPlaying);
        onCome?.Invoke();
        yield return Wait.Until(this, "the ride's cut-in", () => !layer.IsPlaying);
    }

    private static void SpeakRide(ModelFight model, UnitContext unit, bool isSuperior, RideVoiceRecord? ride)
    {
        var player = unit.Player!;
        if (ride != null && FightUtil.SkinIdToVoiceCueSheet(player.Settings!.SkinId) is { Length: > 0 } sheet)
        {
            VoiceManager.Play(sheet, ride.CueName);
            return;
        }

        var isCross = model.Context.AbilityManager?.GetExistsContinuos(unit, model.Context.FightPhase).Any(ability => ability.Keyword == AbilityKeyword.CrossRide) == true;
        FightUtil.FightVoicePlay(player, isSuperior ? "SuperiorRide" : isCross ? "CrossRide" : "Ride");
    }

    private static void CloseBrowsing(ModelFight model)
    {
        model.EnqueueOverlay(default);
        model.BrowseCard(null, UnitInfoMode.Default);
    }
}
