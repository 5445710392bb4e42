using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>How a dialog sounds. Of several buttons the second one agrees.</summary>
public abstract partial class LayerMenuDialogBase
{
    [Scene] public string PopupCueSheetName = "common";
    [Scene] public string PopupCueName = "pop_up";

    /// <summary>No button sounds like a refusal.</summary>
    public bool IsSeAllDecision { get; set; }

    public void PlayPopupSE() => SoundManager.Play(PopupCueSheetName, PopupCueName);

    public virtual void PlayClickedSE(DialogButtonId buttonId) =>
        SoundManager.PlayCommon(IsClickedClose || (!IsSeAllDecision && ButtonCount > 1 && buttonId != DialogButtonId.Button2) ? "cancel" : "decide_small");
}
