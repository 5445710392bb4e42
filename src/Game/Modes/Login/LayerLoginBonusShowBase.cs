using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerLoginBonusShowBaseButtonId;

namespace Client.Scenes.Menus;

public enum LayerLoginBonusShowBaseButtonId { None, Next, Skip, ItemDetail }

/// <summary>
/// One login bonus: a fighter says hello, stamps the card, and the gift unfolds. <see cref="CoShow"/> has the order of events;
/// a tap hurries or continues, and without one the screen continues by itself. The file Talk has what the fighter says.
/// </summary>
public abstract partial class LayerLoginBonusShowBase : LayerMenuButtons<ModelLoginBonus, LayerLoginBonusShowBaseButtonId>
{
    public const string CommonItemGetTextId = "LOGINBONUS_COMMON_GET_ITEM";
    public const string DayTextFormatTextId = "LOGINBONUS_LIMITED_ITEM_WINDOW_DAY_TEXT";
    // States of the screens' animator, and of what follows when a card is full.
    protected const string LoginBonusFlowAnimatorStateNameDailyGetFocusIn = "LogboDailyGetFocusIN",
        LoginBonusFlowAnimatorStateNameDailyGetFocusOut = "LogboDailyGetFocusOUT";
    protected const string LoginBonusFlowAnimatorStateNameDailyGetNewStampCardIn = "LogboDailyGetNewStampCardIn",
        LoginBonusFlowAnimatorStateNameDailyGetNewStampCard = "LogboDailyGetNewStampCard";
    protected const string GetStampSECueName = "login_get", ItemGetSECueName = "login_item";
    private const float Fade = 0.15f;

    [Scene] private RawImage? _backgroundImage;
    [Scene] private UILoginBonusItem? _itemGetIcon;
    [Scene] private Label? _itemGetLabel, _titleLabel, _nextLabel;
    [Scene] private SceneObject? _answer;
    /// <summary>Covers the card while the show is running, so that a tap there continues the show, too.</summary>
    [Scene] private SceneObject? _clickBlocker;
    [Scene] private Atlas? _stamps;
    /// <summary>Milliseconds after which the next step comes by itself.</summary>
    [Scene] public int AutoPlayWaitTapTime = 5000;

    private float _waited;

    [Scene] public UILoginBonusStampCardItem[] LoginBonusItemList { get; protected set; } = [];
    /// <summary>Today's place on the card, from 0.</summary>
    public int CurrentItemIndex { get; private set; }
    public LoginBonusDateRecord? Card { get; private set; }

    /// <summary>The gift in words.</summary>
    protected virtual string Told => GameData.GetLocalizedTextWithFormat(CommonItemGetTextId, Today?.GetItemName() ?? "", Today?.Count ?? 0);
    protected UILoginBonusStampCardItem? Today => LoginBonusItemList.ElementAtOrDefault(CurrentItemIndex);
    protected virtual IEnumerable<UILoginBonusStampCardItem> Stamped => Today == null ? [] : [Today];
    protected bool IsNext => Clicked.Id == ButtonId.Next;
    protected bool IsSkip => Clicked.Id == ButtonId.Skip;

    /// <summary>Shows the model's present bonus.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="screen">An answer of <see cref="LayerLoginBonusTop.ScreenOf"/>.</param>
    public static Answer Open(StateStack s, IOpener from, ScreenName screen) => WayIn.Screen<LayerLoginBonusShowBase>(s, from, screen);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Card = GameData.LoginBonusDateTable?[Model!.CurrentLoginBonus?.LoginBonusId ?? 0];
        Fsm.Init(StateIdle_);
        Fsm.Push(StateBegin_);
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(StateInit_);
        Fsm.Push(LoadBackGroundImage());
        PushStateLoadPuppet2DCharacter(Fsm);
    }

    public override void Reset()
    {
        base.Reset();
        VoiceManager.StopAll();
        GetSubSm(0).Term();
        _figure?.Clear();
    }

    public override void OnTickFrame()
    {
        DoInput();
        _waited += Clock.Delta;
        base.OnTickFrame();
    }

    /// <summary>The whole show, from the hello to the last tap, which closes the screen.</summary>
    protected abstract IEnumerator CoShow();

    /// <summary>The card's days in order.</summary>
    protected static LoginBonusRecord[] DaysOf(LoginBonusDateRecord? card) =>
        [.. (GameData.LoginBonusTable?.Records ?? []).Where(row => row.LoginBonusGroupId == card?.LoginBonusGroupId).OrderBy(row => row.Day)];

    /// <summary>The text below a place.</summary>
    protected virtual string DayText(int index) => GameData.GetLocalizedTextWithFormat(DayTextFormatTextId, index + 1);

    /// <summary>The fighter whose stamp a day has.</summary>
    protected virtual string StampOf(int index) => Speaker;

    /// <summary>Fills the card. If the layout has no places, an override creates them first.</summary>
    protected virtual void Setup()
    {
        ShowCard((Math.Max(Model!.CurrentLoginBonus?.Days ?? 1, 1) - 1) % Math.Max(DaysOf(Card).Length, 1));
        ShowTitle(Card);
        GameHelper.SetActive(_clickBlocker, true);
        GameHelper.SetActive(_answer, false);
        if (Today == null) return;
        _itemGetIcon?.Setup(Today.ItemGroup, Model);
        _itemGetLabel?.Text = Told;
    }

    protected void ShowTitle(LoginBonusDateRecord? card) => _titleLabel?.Text = GameData.GetLocalizedText(card?.CaptionLocalizeId);

    /// <param name="today">The place that is stamped today; -1 on a card that begins tomorrow.</param>
    protected void ShowCard(int today)
    {
        var days = DaysOf(Card);
        CurrentItemIndex = today;
        for (var i = 0; i < LoginBonusItemList.Length; i++)
        {
            var slot = LoginBonusItemList[i];
            GameHelper.SetActive(slot, i < days.Length);
            if (i >= days.Length) continue;
            var item = GameData.ItemGroupTable?.Records.Find(row => row.ItemGroupId == days[i].ItemGroupId);
            slot.SetStamp("ink_" + StampOf(i), _stamps);
            slot.Setup(item, Model, DayText(i), i < today, () => ShowDetail(item?.ItemId ?? 0));
        }
    }

    /// <summary>The player's answer on the golden button. It only appears where the show waits for the player.</summary>
    protected void Answer(string key)
    {
        GameHelper.SetActive(_answer, true);
        _nextLabel?.Text = GameData.GetLocalizedTextWithFormat(key, GameData.CharacterIdToCharacterName(SpeakerId));
    }

    protected static void PlaySE(string cue) => SoundManager.Play(LayerLoginBonusTop.SECueSheetName, cue);

    /// <summary>Called by the clip when the stamp comes down.</summary>
    [SceneCall]
    public void PutStamp()
    {
        foreach (var slot in Stamped) slot.PutStamp();
        PlaySE(GetStampSECueName);
    }

    /// <summary>Called by the clip when the gift is put away: tomorrow's begins to shine.</summary>
    [SceneCall] public virtual void ShowNextFlash() => LoginBonusItemList.Take(DaysOf(Card).Length).ElementAtOrDefault(CurrentItemIndex + 1)?.ShowNextFlash();

    /// <summary>The fighter stamps the card and holds out the gift.</summary>
    /// <param name="line">The number of the line that goes with it.</param>
    protected IEnumerator CoReceive(int line = -1)
    {
        yield return CoPlay("LogboDailyUP", () =>
        {
            foreach (var slot in Stamped) slot.ShowSealedStamp();
        });
        GameHelper.SetActive(_answer, false);
        PlaySE(ItemGetSECueName);
        Talk(line);
        yield return CoPlay(LoginBonusFlowAnimatorStateNameDailyGetFocusIn);
        yield return CoWaitForNext();
    }

    /// <summary>The player has the gift. From now on a tap on a gift shows what it is.</summary>
    protected IEnumerator CoEnd()
    {
        Answer("LOGINBONUS_ANSWER_THANKS");
        // A player who says thanks while the gift is being put away needn't say it again.
        var isAnswered = false;
        yield return CoPlay(LoginBonusFlowAnimatorStateNameDailyGetFocusOut, () =>
        {
            ShowNextFlash();
            isAnswered = true;
        });
        GameHelper.SetActive(_clickBlocker, false);
        if (!isAnswered) yield return CoWaitForNext(forever: true);
    }

    /// <summary>
    /// Brings the animator into a state and waits for its end.
    /// A tap jumps to that end, and <paramref name="hurried"/> replaces the calls that the clip would still have made.
    /// </summary>
    protected IEnumerator CoPlay(string state, Action? hurried = null)
    {
        if (Animator == null) yield break;
        Animator.Trigger(state);
        yield return null;
        while (Animator.State.Is(state) && Animator.State.Time < 1)
        {
            if (IsNext)
            {
                Animator.Play(state, 0, 1);
                hurried?.Invoke();
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>Waits for a tap, but only for a while.</summary>
    protected IEnumerator CoWaitForNext(bool forever = false)
    {
        _waited = 0;
        yield return null;
        while (!IsNext && (forever || _waited * 1000 < AutoPlayWaitTapTime)) yield return null;
        VoiceManager.StopAll();
    }

    private void ShowDetail(long itemId) => Clicked.Take(ButtonId.ItemDetail, itemId, Interactable && itemId > 0);

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        Interactable = true;
        Enter();
        Setup();
        return StateStackResult.Yield;
    }

    /// <summary>Starts the show beside the main stack, which handles "Skip" and taps on gifts all the time.</summary>
    private StateStackResult StateBegin_(StateStack s)
    {
        s.Pull();
        GetSubSm(0).Init(CoRun());
        return StateStackResult.Yield;
    }

    private IEnumerator CoRun()
    {
        yield return CoShow();
        Leave();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == ButtonId.ItemDetail)
        {
            SoundManager.PlayCommon("select");
            MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
        }
        else if (IsSkip)
        {
            SoundManager.PlayCommon("decide_small");
            if (!IsTalking) Leave();
        }

        return StateStackResult.Yield;
    }

    private void Leave()
    {
        if (!Interactable) return;
        Interactable = false;
        VoiceManager.StopAll();
        PushStateFadeOut(Fsm, Fade, isPullLayer: true);
    }

    /// <summary>The bonus has its own picture in its bundle, or shares one. Without any, the background stays dark.</summary>
    private IEnumerator LoadBackGroundImage() => AssetBundleManager.CoTakeAll(Card?.BackgroundAssetBundleName ?? "", assets =>
    {
        var picture = assets.OfType<Texture>()
            .OrderByDescending(texture => texture.Name == GameData.LoginBonusIdToBackGroundAssetName(Card?.Id ?? 0)).FirstOrDefault();
        _backgroundImage?.Texture = picture;
        _backgroundImage?.Enabled = picture != null;
    });
}
