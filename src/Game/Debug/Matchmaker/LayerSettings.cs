using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Matchmaker;

/// <summary>Decks, players and who begins. The fight starts when both players have decided.</summary>
public sealed partial class LayerSettings : LayerMatchmaker
{
    public enum Mode { None, Single, CreateRoom, JoinRoom }

    private const int Random = -1, Left = 0;

    [Scene] private UIPlayerSettings[] _playerSettings = [];
    [Scene] public Button? DecideButton, CancelButton, PreemptiveL, PreemptiveR, OtherSettings;
    [Scene] public Label? PreemptiveName;
    [Scene] public LayerOtherSettings? OtherSettingsLayer;

    private Mode _settingMode;

    /// <summary>The list of decks, once it has been opened from here.</summary>
    public LayerDeckSelect? CallLayer { get; private set; }
    /// <summary>Who begins: -1 = at random, 0 = P1, 1 = P2.</summary>
    public int PreemptiveIndex { get; private set; } = Random;
    /// <summary>The player to whom the button belongs, or the direction in which the choice of the first player moves.</summary>
    public int ButtonIndex { get; private set; }

    public UIPlayerSettings P1Settings => _playerSettings[0];
    public UIPlayerSettings P2Settings => _playerSettings[1];
    public SettingData.Player P1Data => Model!.P1;
    public SettingData.Player P2Data => Model!.P2;

    protected override StateStackDelegate First => SqStateInit;

    public void SetMode(Mode mode)
    {
        _settingMode = mode;
        foreach (var panel in _playerSettings) panel.Mode = mode;
    }

    public static void Open(StateStack s, SceneLayerBase from, Mode mode) => from.Open<LayerSettings>(s, "Matchmaker_Settings", more: [mode]);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv is [_, Mode mode, ..]) SetMode(mode);
    }

    public override void Reset()
    {
        base.Reset();
        ButtonIndex = 0;
        if (_playerSettings.Length > 1) GameHelper.SetActive(P2Settings, false);
        GameHelper.SetActive(OtherSettings, false);
        GameHelper.SetActive(OtherSettingsLayer, false);
    }

    public override void OnTickFrame()
    {
        foreach (var button in new[] { PreemptiveL, PreemptiveR })
            if (button != null) button.Interactable = IsMaster;
        base.OnTickFrame();
        ButtonIndex = 0;
    }

    [SceneCall]
    private void OnPreemptiveButtonClicked(int direction)
    {
        if (IsMaster) Take(MatchmakerButtonId.Preemptive, direction);
    }

    [SceneCall] private void OnDeckSelectButtonClicked(int index) => Take(MatchmakerButtonId.DeckSelect, index);
    [SceneCall] private void OnCpuToggleValueChanged(int index) => Change(index, (player, panel) => player.IsCpu = panel.CpuToggleValue);
    [SceneCall] private void OnShuffleToggleValueChanged(int index) => Change(index, (player, panel) => player.ShouldShuffle = panel.ShuffleToggleValue);
    [SceneCall] private void OnShowHandToggleValueChanged(int index) => Change(index, (player, panel) => player.ShouldShowHand = panel.ShowHandToggleValue);

    private void Take(MatchmakerButtonId button, int index)
    {
        if (Clicked.Id != MatchmakerButtonId.None) return;
        Clicked.Take(button);
        ButtonIndex = index;
    }

    /// <summary>A quick finger can tap the screen before it has its model. The toggles show the players' state again once it has.</summary>
    private void Change(int index, Action<SettingData.Player, UIPlayerSettings> change)
    {
        if (Model != null) change(Model.Players[index], _playerSettings[index]);
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        EnterRoom();
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (P1Data.Decided && P2Data.Decided)
        {
            if (IsMaster && Model!.PreemptiveUserId == 0)
            {
                Model.PreemptiveUserId = Chance.Decide.Int(0, 10000) < 5000 ? P1Data.UserId : P2Data.UserId;
                CommitRoomData();
            }

            s.Push(SqStateFight);
            return StateStackResult.Yield;
        }

        Act(s);
        var single = _settingMode == Mode.Single;
        GameHelper.SetActive(P2Settings, single || LayerDebug.CountPlayers(Director.CommManager) > 1);
        GameHelper.SetActive(OtherSettings, single);
        FollowRoom();
        var first = Model!.PreemptiveUserId;
        var name = first == 0 ? GameData.GetFixedText("ランダム") : Array.Find(Model.Players, player => player.UserId == first)?.UserName;
        if (PreemptiveName != null && name != null) PreemptiveName.Text = name;
        P1Settings.Tick();
        P2Settings.Tick();
        return StateStackResult.Yield;
    }

    private void Act(StateStack s)
    {
        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Exit: s.Push(SqStateExit); break;
            case MatchmakerButtonId.Back: s.Push(SqStateBack(s)); break;
            case MatchmakerButtonId.Decide or MatchmakerButtonId.Cancel: Decide(Clicked.Id == MatchmakerButtonId.Decide); break;
            case MatchmakerButtonId.OtherSettings when _settingMode == Mode.Single: s.Push(SqStateOtherSetting()); break;
            case MatchmakerButtonId.DeckSelect when _settingMode == Mode.Single || ButtonIndex == 0:
                s.Push(CoSelectDeck(s, ButtonIndex));
                break;
            case MatchmakerButtonId.Preemptive:
                // At random, P1, P2 and around again.
                PreemptiveIndex = (PreemptiveIndex + 1 + (ButtonIndex == Left ? 2 : 1)) % 3 - 1;
                Model!.PreemptiveUserId = PreemptiveIndex == Random ? 0 : Model.Players[PreemptiveIndex].UserId;
                CommitRoomData();
                break;
        }
    }

    private void Decide(bool decided)
    {
        P1Data.Decided = decided;
        if (_settingMode == Mode.Single) P2Data.Decided = decided;
        CommitPlayerData();
        GameHelper.SetActive(DecideButton, !decided);
        GameHelper.SetActive(CancelButton, decided);
    }

    private IEnumerator CoSelectDeck(StateStack s, int index)
    {
        CallLayer = null;
        Open<LayerDeckSelect>(s, "Matchmaker_DeckSelect", layer => CallLayer = layer);
        yield return null;
        var player = Model!.Players[index];
        if (CallLayer?.SelectedRecord is not { } deck || deck.Id == player.DeckId) yield break;
        if (deck.IsLocal) player.Setup(deck.Id, overrideUserName: true);
        else if (gv.GetDeckAtDeckId(deck.Id) is { } own) player.Setup(own);
        _playerSettings[index].Apply();
        if (index == 0) CommitPlayerData();
    }

    private IEnumerator SqStateOtherSetting()
    {
        Open(OtherSettingsLayer!);
        yield return null;
        GameHelper.SetActive(OtherSettingsLayer, false);
    }

    private StateStackResult SqStateFight(StateStack s)
    {
        FollowRoom();
        if (s.Phase != 0 || Model!.PreemptiveUserId == 0) return StateStackResult.Yield;
        s.SetPhase(1);
        (Model.Setting.FightType, Model.Setting.IsSinglePlayer) = (FightType.Debug, _settingMode == Mode.Single);
        ModelFight.SetSettingData(Model.Setting);
        FightUtil.SaveSettings(Model.Setting, SaveDataFormat.Encrypted);
        if (_settingMode != Mode.Single) Director.CommManager?.RemovePlayerCustomProperties();
        SharedStateDelegates.PushStateTransition(s, "Fight", 0);
        return StateStackResult.Yield;
    }
}
