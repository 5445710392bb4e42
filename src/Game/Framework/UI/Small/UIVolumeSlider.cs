using Plinth.Media.Middleware;

namespace Client.Scripts;

/// <summary>The volume of one audio group, with a mute button.</summary>
public sealed class UIVolumeSlider : Component
{
    private sealed record Master(Func<float> Volume, Action<float> SetVolume, Func<bool> IsMute, Action<bool> SetMute);

    private static readonly Dictionary<AudioGroup, Master> Masters = new()
    {
        [AudioGroup.Music] = new(() => MusicManager.MasterVolume, v => MusicManager.MasterVolume = v, () => MusicManager.IsMute, m => MusicManager.Mute = m),
        [AudioGroup.Sound] = new(() => SoundManager.MasterVolume, v => SoundManager.MasterVolume = v, () => SoundManager.IsMute, m => SoundManager.Mute = m),
        [AudioGroup.Voice] = new(() => VoiceManager.MasterVolume, v => VoiceManager.MasterVolume = v, () => VoiceManager.IsMute, m => VoiceManager.Mute = m),
    };

    [Scene] public AudioGroup Group;
    [Scene] public Slider? Slider;
    [Scene] public Image? Image;
    [Scene] public Button? Button;
    /// <summary>The pictures for audible and muted.</summary>
    [Scene] public Sprite[] MuteSprites = [];
    /// <summary>The sample played after a change. The two names are swapped: the first holds the sheet, the second the cue.</summary>
    [Scene] public string ConfirmationCue = "", ConfirmationCueSheet = "";

    private Master Of => Masters[Group];

    protected override void OnStart() => Apply();

    public void Apply()
    {
        var volume = Of.Volume();
        if (Slider != null) Slider.Value = volume;
        if (Image != null) Image.OverrideSprite = MuteSprites.ElementAtOrDefault(volume == 0 ? 1 : 0);
    }

    /// <summary>Back to full volume.</summary>
    public void Reset()
    {
        DoMute(false);
        if (Slider != null) Slider.Value = 1;
    }

    [SceneCall]
    public void OnMuteClicked()
    {
        DoMute(!IsMute());
        OnPointerUp();
    }

    [SceneCall]
    public void OnVolumeChanged()
    {
        if (Slider?.Interactable != true) return;
        Of.SetVolume(Slider.Value);
        Of.SetMute(Of.Volume() == 0);
        Apply();
    }

    /// <summary>Plays a sample at the new volume.</summary>
    [SceneCall]
    public void OnPointerUp()
    {
        if (ConfirmationCue == "" || ConfirmationCueSheet == "" || IsMute()) return;
        if (Group == AudioGroup.Sound) SoundManager.Play(ConfirmationCue, ConfirmationCueSheet);
        if (Group != AudioGroup.Voice) return;
        // The sheet of the voice that speaks for all may not be there yet.
        CueManager.AddCueSheetWithCueSheetName(ConfirmationCue);
        VoiceManager.Play(ConfirmationCue, ConfirmationCueSheet);
    }

    private bool IsMute() => Of.IsMute() || Of.Volume() == 0;

    /// <summary>Unmuting gives full volume, not the previous one.</summary>
    private void DoMute(bool mute)
    {
        Of.SetVolume(mute ? 0 : 1);
        Of.SetMute(mute);
        Apply();
    }
}
