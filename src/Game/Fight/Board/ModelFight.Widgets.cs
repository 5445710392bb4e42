namespace Client.Scenes.Fight;

/// <summary>Panels and messages. Where nothing is drawn yet, nothing is ever busy.</summary>
public sealed partial class ModelFight
{
    public bool IsPublishBusy => false;
    public UISegmentedTimer? SegmentedTimer => NotBuilt.Answer<UISegmentedTimer>();

    public void EnableCameraButton() => NotBuilt.Answer();
    public void DisableCameraButton() => NotBuilt.Answer();

    public void RequestPublish(PublishReason reason, UnitContext?[] units) => NotBuilt.Answer();
    public void RequestInstantMessage(InstantMessageId id, bool isPerpetual, params object[] args) => NotBuilt.Answer();
    public void ResetInstantMessage() => NotBuilt.Answer();
    public void ResetInterfaceInfo() => NotBuilt.Answer();
    public void RequestAbilityInfo(AbilityContext ability) => NotBuilt.Answer();
    public void HideAbilityInfo() => NotBuilt.Answer();
    public void ActiveAbilityInfo() => NotBuilt.Answer();
    public void DeactiveAbilityInfo() => NotBuilt.Answer();
    public void ShowZonePanel() => NotBuilt.Answer();
    public void HideZonePanel() => NotBuilt.Answer();
}
