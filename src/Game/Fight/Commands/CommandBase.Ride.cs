using Client.DataModel.Tables;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What a ride shows: an ability's own effect, or a cut-in that a film may follow, once a fight for each card.</summary>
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
        var film = ride?.AnimationId ?? "";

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
            yield return CutIn(model, unit, film);
        }

        model.ShowZonePanel();
        model.ActiveAbilityInfo();
    }

    private IEnumerator CutIn(ModelFight model, UnitContext unit, string film)
    {
        var layer = FightUtil.OpenCutin(model);
        if (film != "")
        {
            model.DeactiveAbilityInfo();
            CloseBrowsing(model);
            model.HideZonePanel();
        }

        if (layer != null)
        {
            layer.SetupCutin(unit.Player!, film == "" ? LayerCutin.Order.Ride : LayerCutin.Order.AnimationRide, unit);
            yield return Wait.Until(this, "the ride's cut-in", () => !layer.IsPlaying);
        }

        if (film == "") yield break;
        unit.Player!.AddAnimationRideUnit(unit);
        yield return CoFilmNamed(model, film + ".usm", _ => model.Context.IsTutorialFight || !TouchDispatcher.IsTouchBegan);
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
