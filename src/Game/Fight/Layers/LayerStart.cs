using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Shows who fights whom, and who begins. It covers the board until it is over, and is then unloaded.</summary>
public sealed partial class LayerStart : LayerFightBase
{
    private const string LastState = "FightStartEnd3";
    /// <summary>The name blocks' heights, with comments and without.</summary>
    private const float P2WithComment = 126, P2Alone = 84, P1WithComment = -400, P1Alone = -464;

    [Scene] public Transform? BustupSkin, BustupSkinOppo;
    [Scene] public Label? PlayerName, PlayerComment, OppoName, OppoComment, CharacterName, CharacterOppoName;
    [Scene] public Animator? OrderAnime;
    [Scene] public Transform? P1Name, P1Comment, P2Name, P2Comment;

    public bool WillSkip { get; private set; }

    /// <summary>Hidden until the fighters are in their places.</summary>
    private bool Seen { set => Object.GetOrAdd<Group>().Alpha = value ? 1 : 0; }
    private FightType FightType => ModelFight.GetSettingData()?.FightType ?? FightType.Debug;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (OrderAnime != null) OrderAnime.Enabled = false;
        Seen = false;
    }

    protected override Camera? CameraOf(Canvas canvas) => Model?.UICamera;

    public override void Reset()
    {
        base.Reset();
        WillSkip = false;
        Fsm.Init(SqStateIdle);
        Fsm.Push(CoStatePlayMovie());
    }

    public override void OnTickFrame()
    {
        if (Tapped && FightType is not (FightType.Rank or FightType.Friend or FightType.Story or FightType.Tutorial)) WillSkip = true;
        base.OnTickFrame();
    }

    private void ShowFighters()
    {
        var settings = ModelFight.GetSettingData() ?? Context?.Settings;
        if (settings is not { P1: { } p1, P2: { } p2 }) return;
        Tell(PlayerComment, StringHelper.RemoveNewLine(p1.Comment));
        Tell(OppoComment, StringHelper.RemoveNewLine(p2.Comment));
        Tell(PlayerName, Context!.P1DisplayName);
        Tell(OppoName, Context.P2DisplayName);
        TellFigure(CharacterName, p1.SkinId, Context.P1DisplayName);
        TellFigure(CharacterOppoName, p2.SkinId, Context.P2DisplayName);
        LivingFigure.Stand(Model?.ObjectPool, p1.SkinId, BustupSkin, "pleased");
        // The first voice is the player's.
        LivingFigure.Stand(Model?.ObjectPool, Doubles.SkinBeside(p2.SkinId, p1.SkinId), BustupSkinOppo, "attack")?.Mouth?.HomeMode = false;
        var comments = FightType is FightType.Rank or FightType.Friend or FightType.Shop or FightType.ShopSenior;
        Place(P2Name, P2Comment, comments && OppoComment?.Text != "", P2WithComment, P2Alone);
        Place(P1Name, P1Comment, comments && PlayerComment?.Text != "", P1WithComment, P1Alone);
    }

    /// <summary>Shows the fighter's name as well, unless it is also the player's: some opponents fight as themselves.</summary>
    private static void TellFigure(Label? label, long skinId, string player)
    {
        var name = GameData.GetLocalizedText(GameData.FightSkinIdToCharacterAlphabetName(skinId));
        Tell(label, name);
        GameHelper.SetActive(label, name != player);
    }

    private IEnumerator CoStatePlayMovie()
    {
        ShowFighters();
        // Without an animator there is nothing to wait for.
        if (OrderAnime == null) yield break;
        var voices = ChooseVoices();
        Greet(P1Bubble, P1Greeting, voices[0].Words);
        Greet(P2Bubble, P2Greeting, voices[1].Words);
        Seen = true;
        OrderAnime.Enabled = true;
        OrderAnime.Set("order", Context!.PreemptiveIndex);
        if (WillSkip) yield break;
        MusicManager.RequestPlay("bgm", "bgm_vs", CueingType.Cliff, 0.25f);
        var effect = SoundManager.PlayFight("fight_act01");
        // The model outlives this screen: both finish speaking, over the board if need be.
        var talk = Model?.Run(CoSpeak(voices));
        while (!OrderAnime.State.Is(LastState) && !WillSkip) yield return null;
        // The fight doesn't wait for slow readers: what the fighters say to each other stays beside their portraits.
        foreach (var (player, voice) in Context.Players.Zip(voices)) player.Emotion?.Say(voice.Words);
        if (!WillSkip) yield break;
        effect.Stop();
        Model?.Stop(talk);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (s.Phase != 0) return StateStackResult.Yield;
        s.Phase = 1;
        PullLayer();
        Model?.SetFocusLayer(null);
        Model?.RemoveLayer(this);
        SceneHelper.UnloadSceneWithName(Name);
        return StateStackResult.Yield;
    }

    /// <summary>A comment appears below the name, which makes room for it.</summary>
    private static void Place(Transform? name, Transform? comment, bool shows, float above, float alone)
    {
        GameHelper.SetActive(comment, shows);
        if (name != null) name.AnchoredPosition = name.AnchoredPosition with { Y = shows ? above : alone };
    }

    private static void Tell(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}
