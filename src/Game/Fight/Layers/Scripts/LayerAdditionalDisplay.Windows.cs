using System.Globalization;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Fight;

/// <summary>Windows with texts: a hint, what a fighter says, the beginning, the end, a picture.</summary>
public sealed partial class LayerAdditionalDisplay
{
    public enum WindowType
    {
        None = 0, Tips = 1, Oneself = 2, Opponent = 3, Intro = 4, Clear = 5, TipsImage = 6,
    }

    public sealed class TextWindow
    {
        public SceneObject? Window;
        public List<Label> Texts = [];
        /// <summary>The arrow that asks for a tap. Texts that pass by themselves have none.</summary>
        public SceneObject? Next;
        /// <summary>Its usual height.</summary>
        public float? Height;
    }

    private const int Order = 5, OrderWithHole = 6;
    private const float WaySeconds = 0.12f;

    [Scene] private Dictionary<WindowType, TextWindow> _textWindows = [];
    /// <summary>Where the fighters' faces are while they speak.</summary>
    [Scene] private Transform? _1pEmoteLocale, _2pEmoteLocale;
    [Scene] public Animator? OrderAnime;
    [Scene] private RawImage? _image;

    public bool IsOpponentSpeaking => _textWindows.GetValueOrDefault(WindowType.Opponent)?.Window is var window && window != null && window.Active;

    private void ExecDisplay(StateStack s, AdditionalDisplayStep.SubStep step)
    {
        ClearDisplay();
        foreach (var icon in step.UIIcons) SetIcon(icon);
        SetEmphasis(step.Emphasis);
        var text = step.TextWindow;
        if (text.Type == WindowType.TipsImage) s.Push(CoShowPicture(text.TextId1));
        else SetText(text.Type, text.TextId1, text.TextId2);
        Raise(_textWindows.GetValueOrDefault(text.Type), text.Raised);
        Block(step.BlockRayCast);
        Model!.TickEnabled = !step.PauseFight;
    }

    private void SetText(WindowType type, params string[] ids)
    {
        if (type == WindowType.None) return;
        Model!.HideZonePanel();
        var window = _textWindows.GetValueOrDefault(type);
        GameHelper.SetActive(window?.Window, true);
        window?.Window?.GetOrAdd<Group>().Alpha = 1;
        GameHelper.SetActive(window?.Next, CurrentWaitType == AdditionalDisplayStep.WaitType.TapToScreen);
        if (type == WindowType.Clear)
        {
            MusicManager.RequestStop(CueingType.Cliff, 0.25f);
            SoundManager.PlayFight("fight_victory");
        }

        if (type == WindowType.Intro) OrderAnime?.Trigger("Intro");
        for (var i = 0; i < ids.Length; i++)
            if (window?.Texts.SafeGetElementAt(i) is var label && label != null)
                label.Text = GameData.GetLocalizedText(ids[i]).Replace("{0}", gv.Instance?.My?.Name);
        if (window?.Texts.Count == 1 && Speaker(type) is { } speaker) LetSpeak(speaker, ids[1]);
    }

    private static void Raise(TextWindow? window, float raised)
    {
        if (window == null || window.Window == null) return;
        var place = window.Window.Transform;
        window.Height ??= place.AnchoredPosition.Y;
        place.AnchoredPosition = place.AnchoredPosition with { Y = window.Height.Value + raised };
    }

    /// <summary>Hides the words while the speaker turns up a card in their place, or a question needs the room. True while they wait.</summary>
    private bool MakeWay()
    {
        var type = Shown?.TextWindow.Type ?? WindowType.None;
        var window = _textWindows.GetValueOrDefault(type)?.Window;
        if (window == null) return false;
        var (group, waits) = (window.GetOrAdd<Group>(), Speaker(type)?.IsRevealing == true
            || IsTalkInPassing && Model!.FocusedLayer is LayerChooseBase { PassesTouches: false });
        group.Alpha = Math.Clamp(group.Alpha + (waits ? -Dt : Dt) / WaySeconds, 0, 1);
        return waits;
    }

    private void LetSpeak(PlayerContext speaker, string expression)
    {
        speaker.Emotion?.SetAdditionalLayer(speaker.IsOwner ? _1pEmoteLocale : _2pEmoteLocale);
        speaker.Emotion?.SetExpression(Enum.TryParse(expression, out UIEmotion.Expression named) ? named : UIEmotion.Expression.Normal);
    }

    private PlayerContext? Speaker(WindowType type) => type switch
    {
        WindowType.Oneself => Context!.P1,
        WindowType.Opponent => Context!.P2,
        _ => null,
    };

    private void ClearDisplay()
    {
        ClearPointers();
        for (var type = WindowType.Tips; type <= WindowType.TipsImage; type++)
        {
            var window = _textWindows.GetValueOrDefault(type)?.Window;
            if (window == null || !window.Active) continue;
            if (type != WindowType.Clear || !IsRunning) Close(type);
            GameHelper.SetActive(window, false);
        }
    }

    /// <summary>The speaker's face goes back to its place beside the board.</summary>
    private void Close(WindowType type)
    {
        if (Model == null) return;
        SoundManager.PlayCommon("decide_small");
        if (Speaker(type) is not { } speaker) return;
        var layer = speaker.HandsLayoutMode == HandsLayoutMode.Seq ? 0 : 1;
        speaker.Emotion?.SetLayer(layer, force: false);
        speaker.Emotion?.SetExpression(UIEmotion.Expression.Normal);
        speaker.DamagePanel?.SetLayer(layer);
    }

    /// <summary>If the picture is missing, the window opens with the previous one.</summary>
    private IEnumerator CoShowPicture(string number)
    {
        var name = int.TryParse(number, CultureInfo.InvariantCulture, out var n) ? n.ToString("D2", CultureInfo.InvariantCulture) : number;
        yield return AssetBundleManager.CoTake<Texture>("fighttips/" + name, "FightTips" + name, picture =>
        {
            if (_image != null && picture != null) _image.Texture = picture;
        });
        GameHelper.SetActive(_textWindows.GetValueOrDefault(WindowType.TipsImage)?.Window, true);
    }
}
