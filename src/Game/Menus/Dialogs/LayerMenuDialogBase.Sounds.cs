using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A dialog's sounds. Of several buttons the first one sounds like a refusal, whatever it answers.</summary>
public abstract partial class LayerMenuDialogBase
{
    [Scene] public string PopupCueSheetName = "common";
    [Scene] public string PopupCueName = "pop_up";

    /// <summary>No button sounds like a refusal.</summary>
    public bool IsSeAllDecision { get; set; }

    public void PlayPopupSE() => SoundManager.Play(PopupCueSheetName, PopupCueName);

    public virtual void PlayClickedSE(DialogButtonId buttonId) => SoundManager.PlayCommon(IsRefusal(buttonId) ? "cancel" : "decide_small");

    public bool IsRefusal(DialogButtonId buttonId) =>
        IsClickedClose || (!IsSeAllDecision && ButtonCount > 1 && !_overrideButtonIds.Take(ButtonCount).Skip(1).Contains((int)buttonId));
}
