using Client.DataModel.Tables;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What a ride shows: an ability's own effect, or how the card comes in. Before its fighter's own cards he calls, once a fight for each.</summary>
public abstract partial class CommandBase
{
    protected IEnumerator CoRideCutin(ModelFight model, UnitContext unit, bool isSuperior, IInduction[] inductions)
    {
        var (context, player) = (model.Context, unit.Player!);
        if (context.WillSkipActing)
        {
            SoundManager.PlayFight("ride");
            yield break;
        }

        var ride = FightUtil.ToRideVoiceRecord(player.Settings?.SkinId ?? 0, unit.Id);
        if (!player.ShouldAnimationRide(unit)) ride = null;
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
            yield return CutIn(model, unit, ride);
        }

        model.ShowZonePanel();
        model.ActiveAbilityInfo();
    }

    private IEnumerator CutIn(ModelFight model, UnitContext unit, RideVoiceRecord? ride)
    {
        // An ability's text that is still being read would lie over the picture.
        model.DeactiveAbilityInfo();
        if (ride is { AnimationId.Length: > 0 })
        {
            CloseBrowsing(model);
            model.HideZonePanel();
            unit.Player!.AddAnimationRideUnit(unit);
            var fighter = FightUtil.OpenCutin(model);
            if (fighter == null) yield break;
            fighter.Call?.Text = GameData.GetLocalizedText(ride.CallId);
            yield return CutIn(fighter, unit, LayerCutin.Order.AnimationRide);
            var film = GameData.ToMovieAssetBundlePath(ride.AnimationId + ".usm");
            if (film != "") yield return CoFilm(model, film, _ => model.Context.IsTutorialFight || !TouchDispatcher.IsTouchBegan);
            // Whoever taps the fighter away has seen the card often enough, too.
            if (film != "" || fighter.IsHurried) yield break;
        }

        yield return CutIn(FightUtil.OpenCutin(model), unit, LayerCutin.Order.Ride);
    }

    private IEnumerator CutIn(LayerCutin? layer, UnitContext unit, LayerCutin.Order order)
    {
        if (layer == null) yield break;
        layer.SetupCutin(unit.Player!, order, unit);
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
