using Plinth.Media.Middleware;

namespace Client.Scripts;

/// <summary>The volume of one audio group, with a mute button.</summary>
public sealed class UIVolumeSlider : Component
{
    [Scene] public AudioGroup Group;
    [Scene] public Slider? Slider;
    [Scene] public Image? Image;
    [Scene] public Button? Button;
    [Scene] public Sprite[] MuteSprites = [];
    /// <summary>The two are handed over swapped: the cue stands in the second.</summary>
    [Scene] public string ConfirmationCue = "", ConfirmationCueSheet = "";

    public void Apply() => NotBuilt.Answer();
    public void Reset() => NotBuilt.Answer();
    [SceneCall] public void OnMuteClicked() => NotBuilt.Answer();
    [SceneCall] public void OnVolumeChanged() => NotBuilt.Answer();
    [SceneCall] public void OnPointerUp() => NotBuilt.Answer();
}
