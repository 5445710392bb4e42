using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the timelines of effects can call.</summary>
public sealed class VFXObjectEventer : Component
{
    [Scene] public VFXObjectBase? VFXObject;

    private ModelFight? Model => VFXObject?.Model;

    [SceneCall] public void OnPlayFightSE(string cueName) => SoundManager.PlayFight(cueName);
    [SceneCall] public void OnPlayFightVFXSE(string cueName) => SoundManager.Play("fight_vfx", cueName);
    [SceneCall] public void OnPlayCommonSE(string cueName) => SoundManager.PlayCommon(cueName);

    /// <summary>The fight goes on while the effect ends.</summary>
    [SceneCall]
    public void OnResumeFightStateEvent()
    {
        if (VFXObject != null) VFXObject.IsBlockFightState = false;
    }

    [SceneCall]
    public void OnShakeCameraEvent() => Shake(CameraShake.Normal_Big);

    /// <summary>For effects that only tremble.</summary>
    [SceneCall] public void OnShakeCameraEvent(CameraShake shake) => Shake(shake);

    private void Shake(CameraShake shake)
    {
        if (Model == null) return;
        var target = (VFXObject as VFXAttackObject)?.TargetCard;
        if (FightUtil.BlowLands(Model, target)) return;
        Model.ShakeCamera(shake, 0);
        target?.AddTweener<CardTweenShake>();
    }

    [SceneCall] public void OnSetCameraAngleToSourceLibrary(float duration) => OnSetCameraAngle(VFXObject?.SourceCard, CameraAngleType.DeckP1, duration);
    [SceneCall] public void OnSetCameraAngleToTargetLibrary(float duration) => OnSetCameraAngle(VFXObject?.TargetCard, CameraAngleType.DeckP1, duration);
    [SceneCall] public void OnSetCameraAngleToSourceLowField(float duration) => OnSetCameraAngle(VFXObject?.SourceCard, CameraAngleType.LowFieldP1, duration);
    [SceneCall] public void OnSetCameraAngleToTargetLowField(float duration) => OnSetCameraAngle(VFXObject?.TargetCard, CameraAngleType.LowFieldP1, duration);
    [SceneCall] public void OnSetCameraAngleToTargetField(float duration) => OnSetCameraAngle(VFXObject?.TargetCard, CameraAngleType.OrthoFieldP1, duration);
    [SceneCall] public void OnSetCameraAngleToSourceDamageZone(float duration) => OnSetCameraAngle(VFXObject?.SourceCard, CameraAngleType.DamageP1, duration);
    [SceneCall] public void OnSetCameraAngleToTargetDamageZone(float duration) => OnSetCameraAngle(VFXObject?.TargetCard, CameraAngleType.DamageP1, duration);
    [SceneCall] public void OnSetCameraAngleToSourceCard(float duration) => OnSetCameraAngleToUnit(VFXObject?.SourceCard, duration);
    [SceneCall] public void OnSetCameraAngleToTargetCard(float duration) => OnSetCameraAngleToUnit(VFXObject?.TargetCard, duration);
    [SceneCall] public void OnSetCameraAngleToDefalut(float duration) => Model?.SetCameraAngle(CameraAngleType.Default, duration);

    [SceneCall]
    public void OnRemoveFromZoneTarget()
    {
        var card = VFXObject?.TargetCard;
        if (card != null) card.Player?.RemoveCardFromZone(card, ZoneId.None, CircleId.None);
    }

    /// <summary>The second player's angle comes right after the first one's.</summary>
    private void OnSetCameraAngle(CardNodes? card, CameraAngleType first, float duration)
    {
        if (card?.Player != null) Model?.SetCameraAngle(first + card.PlayerIndex, duration);
    }

    private void OnSetCameraAngleToUnit(CardNodes? card, float duration)
    {
        if (card?.Unit is not { OnCircle: true } unit || card.Player == null) return;
        var first = card.PlayerIndex == 0 ? CameraAngleType.SpearheadP1 : CameraAngleType.SpearheadP2;
        Model?.SetCameraAngle(first + (unit.CircleId - CircleId.S), duration);
    }
}
