using Nexa;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.SeasonEvent.LayerSeasonEventFeverTimeButtonId;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventFeverTimeButtonId { None, Start, GemStart, GemShop, Help }

/// <summary>The wheel of lanterns. The one that stops on top lights the next lap; all are equally likely.</summary>
public sealed class LayerSeasonEventFeverTime : LayerSeasonEventDialog<LayerSeasonEventFeverTimeButtonId>
{
    public enum RouletteType { None, Normal, GemFever, WinFightFever }

    private const float Radius = 240, Hangs = 90, Seconds = 3.2f, Turns = 3;
    private const float RouletteInTime = 0.5f, WinFightFeverWaitForSeconds = 0.5f, ResultWait = 0.5f, Seen = 1.6f, ImpatienceTime = 0.5f;

    /// <summary>The rates hang from the wheel's spokes, clockwise from the top.</summary>
    [Scene] private UIRouletteRate[] _rouletteRateList = [];
    [Scene] private Transform? _wheel, _pointer;
    [Scene] private Atlas? _atlas;
    [Scene] private Label? _feverGemCountLabel, _gemCountLabel, _rateLabel;
    [Scene] private SceneObject? _choice, _lit;
    [Scene] private Transform? _glow;

    private (int Id, int Rate)[] _rouletteGroupList = [], _feverRouletteGroupList = [];
    private int _rouletteGemCount, _passed;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Dialog<LayerSeasonEventFeverTime>(s, from, "SeasonEvent_FeverTime", from.Opener.Model);

    protected override void Show(object? about)
    {
        var wheel = GameData.SeasonEventRouletteTable?[Model.EventRecord?.RouletteType ?? 0];
        _rouletteGroupList = Sectors(wheel?.RouletteId ?? 0);
        _feverRouletteGroupList = Sectors(wheel?.FeverRouletteId ?? 0);
        _rouletteGemCount = (int)(wheel?.Count ?? 0);
        _feverGemCountLabel?.Text = $"{_rouletteGemCount}";
        UpdateGems();
        GameHelper.SetActive(_lit, false);
        GameHelper.SetActive(_choice, false);
        _glow?.LocalScale = new(0.01f);
        for (var i = 0; i < _rouletteRateList.Length; i++)
        {
            var (id, rate) = _rouletteGroupList.ElementAtOrDefault(i);
            _rouletteRateList[i].SetRouletteRate(id, rate, SpriteOf(rate));
        }

        Turn(180);
        Fsm.LoadAt(2, StateRouletteIn_(Fsm));
    }

    protected override void Act(StateStack s, LayerSeasonEventFeverTimeButtonId button)
    {
        SoundManager.PlayCommon("select");
        switch (button)
        {
            case ButtonId.Start: s.Push(StateRoulette_(s, RouletteType.Normal)); break;
            case ButtonId.GemStart when Model.TotalGem >= _rouletteGemCount: s.Push(StateRoulette_(s, RouletteType.GemFever)); break;
            case ButtonId.GemStart or ButtonId.GemShop:
                s.Push(StateCancelGemRoulette_(s, isAsked: button == ButtonId.GemShop));
                break;
            case ButtonId.Help: LayerSeasonEventTips.Open(s, this, TipsStepId.FeverTime); break;
        }
    }

    private static (int Id, int Rate)[] Sectors(long group) =>
        [.. (GameData.SeasonEventRouletteGroupTable?.Records ?? []).Where(row => row.RouletteGroupId == group).OrderBy(row => row.RouletteMapId)
            .Select(row => (row.RouletteMapId, row.Rate))];

    private Sprite? SpriteOf(int rate) => _atlas?.Get(SeasonEventDefines.GetFeverRouletteAssetName(Math.Max(rate, 1)));

    private void UpdateGems() => _gemCountLabel?.Text = $"{Model.TotalGem:N0}";

    /// <param name="isAsked">The player wants to see the gems on sale; false: the player has too few.</param>
    private IEnumerator StateCancelGemRoulette_(StateStack s, bool isAsked)
    {
        if (isAsked) PushStateGemShop(s);
        else PushStateMissingGems(s);
        yield return null;
        UpdateGems();
    }

    /// <summary>The wheel rolls in with half a turn. After a fight won on the way it then spins by itself; otherwise the player has a choice.</summary>
    private IEnumerator StateRouletteIn_(StateStack s)
    {
        for (var time = 0f; time < RouletteInTime; time += Clock.Delta)
        {
            Turn(180 + 180 * Tween.At(Ease.OutQuad, time / RouletteInTime));
            yield return null;
        }

        Turn(0);
        if (!Model.IsWinFightThisCircuit)
        {
            // The choice appears where the die was: an impatient tap may still be meant for the die.
            yield return SharedCoroutines.WaitForSeconds(ImpatienceTime);
            GameHelper.SetActive(_choice, true);
            yield break;
        }

        Model.SetWinFightThisCircuit(false);
        yield return SharedCoroutines.WaitForSeconds(WinFightFeverWaitForSeconds);
        yield return StateRoulette_(s, RouletteType.WinFightFever);
    }

    /// <summary>A won fight's rate is already known from the last roll; any other spin asks the server. After a refusal the player may choose again.</summary>
    private IEnumerator StateRoulette_(StateStack s, RouletteType type)
    {
        var target = -1;
        if (type == RouletteType.WinFightFever)
        {
            target = Array.FindIndex(_feverRouletteGroupList, sector => sector.Rate == Model.FeverTimeRate);
        }
        else
        {
            SharedStateDelegates.PushStateRequestDrawSeasonEventRouletteApi(s, Model.EventId, type == RouletteType.GemFever);
            yield return null;
            if ((ErrorCode)s.Error == ErrorCode.Not_Enough_Gem) PushStateMissingGems(s);
            if (!IsAnswered(s) || GameData.Answer<DrawSeasonEventRouletteResponse>() is not { } drawn) yield break;
            GameHelper.SetActive(_choice, false);
            UpdateGems();
            Model.SetFeverTime(drawn.FeverRate, (FeverTimeState)drawn.FeverState);
            target = Array.FindIndex(_rouletteRateList, lamp => lamp.MapId == drawn.Spot);
        }

        if (type != RouletteType.Normal) yield return StateGemRoulette_();
        yield return CoSpin(Math.Max(target, 0));
        yield return ShowResult_(Math.Max(target, 0));
        Close(s, "decide_small");
        yield return null;
    }

    /// <summary>One lamp after the other is lit.</summary>
    private IEnumerator StateGemRoulette_()
    {
        SoundManager.Play(SeasonEventDefines.CueSheetName, SeasonEventDefines.CueChangeRouletName);
        for (var i = 0; i < _rouletteRateList.Length; i++)
        {
            var rate = _feverRouletteGroupList.ElementAtOrDefault(i).Rate;
            _rouletteRateList[i].ChengeRouletteRate(rate, SpriteOf(rate));
            yield return SharedCoroutines.WaitForSeconds(0.07f);
        }

        yield return SharedCoroutines.WaitForSeconds(0.3f);
        foreach (var lamp in _rouletteRateList) lamp.StopGlowEF_();
    }

    /// <summary>Over the last lamps it ticks slower and slower, and the very last one is heard before it stops.</summary>
    private IEnumerator CoSpin(int target)
    {
        var turn = 360f / Math.Max(_rouletteRateList.Length, 1);
        var way = Turns * 360 - target * turn;
        var last = (int)(way / turn + 0.5f);
        _passed = 0;
        for (var time = 0f; time < Seconds; time += Clock.Delta)
        {
            var left = 1 - time / Seconds;
            var angle = way * (1 - left * left * left);
            Turn(angle);
            if ((int)(angle / turn + 0.5f) is var passed && passed != _passed)
            {
                _passed = passed;
                SoundManager.Play(SeasonEventDefines.CueSheetName, passed == last ? SeasonEventDefines.CuePrestopRoulette : SeasonEventDefines.CueRouletName);
                Tween.Run(this, 1, 0, 0.12f, Ease.OutQuad, lean => _pointer?.LocalAngles = new(0, 0, -16 * lean));
            }

            yield return null;
        }

        Turn(way);
        yield return SharedCoroutines.WaitForSeconds(ResultWait / 2);
    }

    private IEnumerator ShowResult_(int target)
    {
        var cue = Model.CheckFeverTime ? SeasonEventDefines.CueCutInRouletHitName : SeasonEventDefines.CueRoueltMissName;
        SoundManager.Play(SeasonEventDefines.CueSheetName, cue);
        if (Model.CheckFeverTime)
        {
            var lamp = _rouletteRateList.ElementAtOrDefault(target)?.Transform;
            _rateLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER_RATE", Model.FeverTimeRate);
            GameHelper.SetActive(_lit, true);
            lamp?.Index = lamp.Parent!.Count - 1;
            Tween.Run(this, 0, 1, 0.35f, Ease.OutBack, size =>
            {
                _glow?.LocalScale = new(MathF.Max(size, 0.01f));
                lamp?.LocalScale = new(1 + 0.45f * size);
            });
        }

        yield return SharedCoroutines.WaitForSeconds(Model.CheckFeverTime ? Seen : ResultWait);
    }

    /// <param name="angle">In degrees, clockwise. Lanterns hang straight down wherever they are.</param>
    private void Turn(float angle)
    {
        _wheel?.LocalAngles = new(0, 0, -angle);
        for (var i = 0; i < _rouletteRateList.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((angle + i * 360f / _rouletteRateList.Length) * MathF.PI / 180);
            _rouletteRateList[i].Transform.AnchoredPosition = new(Radius * sin, Radius * cos - Hangs, 0);
        }
    }
}
