using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A fighter's portrait. Its face shows how things stand, it says emotes, and it calls when time runs short.</summary>
public sealed class UIEmotion : FightWidget
{
    public enum Expression
    {
        Normal = 1, PleasureSmall = 7, Pleasure = 8, Surprise = 9, Impatience = 10, Attack = 11, Damage = 12,
    }

    private const float SecondsBetweenWarnings = 2, NodSeconds = 0.25f;

    /// <summary>What the fighter says when little time is left, by the number of the warning.</summary>
    private static readonly string[] Warnings = ["Wait", "TimeOver"];

    private Expression _shown = Expression.Normal;

    [Scene] public int PlayerIndex;
    /// <summary>The portrait's two places: beside a hand laid out in a row, and beside a fan.</summary>
    [Scene] public Transform[] Frames = [];
    /// <summary>Where the face and the speech bubble are in each of them.</summary>
    [Scene] public Transform[] Locators = [];

    /// <summary>Opens the emotes. Only the local player's portrait has it.</summary>
    [Scene] public SceneObject? Talk;

    public FacialSkin? Skin { get; private set; }
    public int Layer { get; private set; }
    /// <summary>What the fighter is saying. Nobody says two things at once.</summary>
    public EmoteTalk? TalkWindow { get; private set; }
    public PlayerContext? Player => Context?.Players[PlayerIndex];

    protected override StateStackDelegate First => SqStateIdle;

    public void SetSkin(FacialSkin? skin)
    {
        Skin = skin;
        GameHelper.SetActive(skin, true);
        SetLayer(Layer, force: false);
    }

    /// <param name="force">Even while the fighter speaks; otherwise the portrait moves afterwards.</param>
    public void SetLayer(int layer, bool force)
    {
        Layer = layer;
        if (TalkWindow != null && !force) return;
        for (var i = 0; i < Frames.Length; i++) GameHelper.SetActive(Frames[i], i == layer);
        PutSkin(Locators.SafeGetElementAt(layer));
    }

    /// <summary>Moves the face somewhere else for a while; <see cref="SetLayer"/> brings it back.</summary>
    public void SetAdditionalLayer(Transform? container)
    {
        foreach (var frame in Frames) GameHelper.SetActive(frame, false);
        PutSkin(container);
    }

    public void SetExpression(Expression expression)
    {
        if (Skin == null) return;
        Skin.SetExpression((int)expression);
        if (expression == _shown) return;
        _shown = expression;
        Tween.Run(Skin, 0.8f, 1, NodSeconds, Ease.OutBack, size => Skin.Transform.LocalScale = new(size));
    }

    public void RequestEmotion(long emoteId)
    {
        // Without words there must be no bubble: it would forbid emotes for the rest of the fight.
        if (Player == null || GameData.CharacterIdToEmoteTable(Player.Settings?.SkinId ?? 0, (int)emoteId) is not { } emote) return;
        if (!Say(GameData.GetLocalizedText(emote.EmoteText))) return;
        VoiceManager.Play(emote.CueSheet, emote.CueName);
        SetExpression((Expression)emote.ExpressionId);
    }

    /// <summary>Without a voice.</summary>
    public bool Say(string words)
    {
        var talk = words == "" || Player == null ? null : Model!.NewObjectAsComponent<EmoteTalk>(nameof(EmoteTalk));
        if (talk == null) return false;
        if (TalkWindow != null) TalkWindow.Close();
        TalkWindow = talk;
        GameHelper.SetParentAndResetSRT(talk.Transform, Locators.SafeGetElementAt(Layer));
        talk.Setup(this, Player!, words);
        return true;
    }

    protected override void Follow(float dt)
    {
        GameHelper.SetActive(Talk, Context!.HasEmotes);
        base.Follow(dt);
    }

    private void PutSkin(Transform? place)
    {
        if (Skin != null) GameHelper.SetParentAndResetSRT(Skin.Transform, place);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Player is not { IsTurnFighter: true, TimerStarted: true, TimerEnabled: true } player || !Context!.TimeLimitRequired || !Context.StandUpFinished)
            return StateStackResult.Yield;
        var due = Array.FindIndex(Warnings, voice => IsDue(player, Array.IndexOf(Warnings, voice)));
        if (due < 0) return StateStackResult.Yield;
        FightUtil.FightVoicePlay(player, Warnings[due]);
        Context.SetWarningVoicePlayed(due, true);
        SharedStateDelegates.PushStateWaitForSeconds(s, SecondsBetweenWarnings);
        return StateStackResult.Yield;
    }

    private bool IsDue(PlayerContext player, int warning) =>
        player.RestTime < GameData.GetFightWarningSeconds(warning) && !Context!.WarningVoicePlayed(warning);
}
