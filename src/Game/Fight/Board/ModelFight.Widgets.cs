using Server.Common;

namespace Client.Scenes.Fight;

/// <summary>Panels and messages of the main screen. Without a bound screen nothing is ever busy.</summary>
public sealed partial class ModelFight
{
    public UIUnitInfo? UnitInfo => MainLayerContext?.UnitInfo;
    public UIAbilityInfo? AbilityInfo => MainLayerContext?.AbilityInfo;
    public UIInstantMessageViewer? InstantMessage => MainLayerContext?.InstantMessage;
    public UIPhaseInfo? PhaseInfo => MainLayerContext?.PhaseInfo;
    public UISegmentedTimer? SegmentedTimer => MainLayerContext?.SegmentedTimer;
    public UIHourglass? Hourglass => MainLayerContext?.Hourglass;
    public PublishCardController? PublishCardController => MainLayerContext?.PublishCardController;
    /// <summary>Cards are still being revealed.</summary>
    public bool IsPublishBusy => PublishCardController?.IsBusy == true;

    public bool GetIsShowingDrawerButtons => MainLayerContext?.DrawerButtons?.ShouldShow == true;

    public void CloseDrawerButton() => MainLayerContext?.DrawerButtons?.Hide();
    public void EnableCameraButton() => SetCameraButton(true);
    public void DisableCameraButton() => SetCameraButton(false);

    public void RequestPublish(PublishReason reason, UnitContext?[] units) => PublishCardController?.PublishCard(reason, units);
    public void RequestInstantMessage(InstantMessageId id, bool isPerpetual, params object[] args) => InstantMessage?.SetUp(id, isPerpetual, args);
    public void ResetInstantMessage() => RequestInstantMessage(InstantMessageId.None, false);
    public bool TryHideInstantMessage(params ReadOnlySpan<InstantMessageId> ids) => InstantMessage?.TryHide(ids) == true;
    public void ResetPhaseInfo() => PhaseInfo?.Reset();
    public void RequestInterfaceInfo(InterfaceInfo info) => MainLayerContext?.InterfaceBar?.SetUp(info);

    /// <summary>None if the player has seen this hint four times: they know it, and are only thinking.</summary>
    public static InterfaceInfo HintFor(InterfaceInfo what) => what != InterfaceInfo.None && IsNews(what, times: 4) ? what : InterfaceInfo.None;

    /// <summary>Explains what happens automatically, the first two times, to players who play by hand.</summary>
    public void Explain(InterfaceInfo what, params object[] about)
    {
        var bar = MainLayerContext?.InterfaceBar;
        // Told_Together is useful only while the player is still aiming, so it doesn't wait until another line has been read.
        if (bar == null || (bar.IsExplaining && what != InterfaceInfo.Told_Together) || !InstantMessageHelper.GetShouldShow(Context.P1) || Context.IsTutorialFight || Context.WillSkipActing) return;
        if (IsNews(what, times: 2)) bar.Explain(what, about);
    }

    /// <summary>What the bar explains is no longer true.</summary>
    public void StopExplaining(InterfaceInfo what) => MainLayerContext?.InterfaceBar?.Forget(what);

    public void ResetInterfaceInfo() => RequestInterfaceInfo(InterfaceInfo.None);

    public void RequestAbilityInfo(AbilityContext ability)
    {
        if (ability.ShouldShowInfo) AbilityInfo?.Setup(ability.Owner, ability.Id);
    }

    public void HideAbilityInfo() => AbilityInfo?.Setup(null, 0);
    public void ActiveAbilityInfo() => GameHelper.SetActive(AbilityInfo, true);
    public void DeactiveAbilityInfo() => GameHelper.SetActive(AbilityInfo, false);

    public void ShowZonePanel()
    {
        foreach (var player in MainLayerContext?.Players ?? []) player.ZonePanel?.Show();
    }

    public void HideZonePanel()
    {
        foreach (var player in MainLayerContext?.Players ?? []) player.ZonePanel?.Hide();
    }

    /// <summary>Whether it has been shown fewer times than this; it counts as shown now. Above the beginners' ranks nothing is news, on any machine.</summary>
    private static bool IsNews(InterfaceInfo what, int times)
    {
        if (gv.Instance?.My?.Rank >= (int)RankFightRankId.D3) return false;
        var key = $"Fight.{what}";
        var told = GameOptions.GetValue(key, 0);
        if (told < times) GameOptions.SetValue(key, told + 1);
        return told < times;
    }

    private void SetCameraButton(bool enabled)
    {
        var button = MainLayerContext?.CameraButton;
        if (button != null) button.Interactable = enabled;
    }
}
