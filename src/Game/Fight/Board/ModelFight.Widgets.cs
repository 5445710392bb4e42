using Server.Common;

namespace Client.Scenes.Fight;

/// <summary>Panels and messages of the main screen. Where none is bound, nothing is ever busy.</summary>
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

    /// <summary>None for who has seen this hint four times: he knows it, and only thinks.</summary>
    public static InterfaceInfo HintFor(InterfaceInfo what) => what != InterfaceInfo.None && IsNews(what, times: 4) ? what : InterfaceInfo.None;

    /// <summary>What happens by itself is explained the first times to who plays by hand.</summary>
    public void Explain(InterfaceInfo what, params object[] about)
    {
        var bar = MainLayerContext?.InterfaceBar;
        // Who still aims can follow it only now: it doesn't wait until another line is read.
        if (bar == null || (bar.IsExplaining && what != InterfaceInfo.Told_Together) || !InstantMessageHelper.GetShouldShow(Context.P1) || Context.IsTutorialFight || Context.WillSkipActing) return;
        if (IsNews(what, times: 2)) bar.Explain(what, about);
    }

    /// <summary>What the bar explains isn't true any more.</summary>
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

    /// <summary>It hasn't been told so often yet, and counts as told now. Nothing is news to who has left the beginners' ranks, also on another machine.</summary>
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
