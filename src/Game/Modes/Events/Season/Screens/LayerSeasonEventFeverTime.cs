using Nexa;
using Plinth.Media.Middleware;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventFeverTimeButtonId { None, Start, GemStart, GemShop, Help }

/// <summary>The wheel of lanterns. The one that stops on top lights the next lap; each comes up as often as the next.</summary>
public sealed class LayerSeasonEventFeverTime : LayerSeasonEventDialog<LayerSeasonEventFeverTimeButtonId>
{
    private const string Sounds = "seasonevent";
    private const float Radius = 240, Hangs = 90, Seconds = 3.2f, Turns = 3;

    /// <summary>They hang from the wheel's spokes, clockwise from the top.</summary>
    [Scene] private Image[] _lamps = [];
    [Scene] private Transform? _wheel, _pointer;
    [Scene] private Atlas? _atlas;
    [Scene] private Label? _priceLabel, _gemLabel, _rateLabel;
    [Scene] private SceneObject? _choice, _lit;
    [Scene] private Transform? _glow;

    private (int Id, int Rate)[] _sectors = [], _fever = [];
    private float _angle;
    private int _price, _passed;

    protected override void Show(object? about)
    {
        var wheel = GameData.SeasonEventRouletteTable?[Model.EventRecord?.RouletteType ?? 0];
        _sectors = Sectors(wheel?.RouletteId ?? 0);
        _fever = Sectors(wheel?.FeverRouletteId ?? 0);
        _price = (int)(wheel?.Count ?? 0);
        _priceLabel?.Text = $"{_price}";
        _gemLabel?.Text = $"{Model.TotalGem:N0}";
        GameHelper.SetActive(_lit, false);
        GameHelper.SetActive(_choice, !Model.IsWinFightThisCircuit);
        _glow?.LocalScale = new(0.01f);
        for (var i = 0; i < _lamps.Length; i++) Hang(i, _sectors.ElementAtOrDefault(i).Rate);
        Turn(0);
        // Who has won a fight on the way needn't ask.
        if (Model.IsWinFightThisCircuit) Fsm.LoadAt(2, CoWonFight(Fsm));
    }

    protected override void Act(StateStack s, LayerSeasonEventFeverTimeButtonId button)
    {
        SoundManager.PlayCommon("select");
        switch (button)
        {
            case LayerSeasonEventFeverTimeButtonId.Start: s.Push(CoDraw(s, isLit: false)); break;
            case LayerSeasonEventFeverTimeButtonId.GemStart when Model.TotalGem < _price: PushStateMissingGems(s); break;
            case LayerSeasonEventFeverTimeButtonId.GemStart: s.Push(CoDraw(s, isLit: true)); break;
            case LayerSeasonEventFeverTimeButtonId.GemShop: PushStateMissingGems(s); break;
            case LayerSeasonEventFeverTimeButtonId.Help:
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, Model.Screens.Bundle, "SeasonEvent_Tips", true, true, Model.ResultDialog, Model.UICamera, Model, TipsStepId.FeverTime);
                break;
        }
    }

    private static (int Id, int Rate)[] Sectors(long group) =>
        [.. (GameData.SeasonEventRouletteGroupTable?.Records ?? []).Where(row => row.RouletteGroupId == group).OrderBy(row => row.RouletteMapId).Select(row => (row.RouletteMapId, row.Rate))];

    /// <summary>The roll has brought the rate already.</summary>
    private IEnumerator CoWonFight(StateStack s)
    {
        Model.IsWinFightThisCircuit = false;
        yield return CoPause(0.5f);
        yield return CoLightAll();
        yield return CoSpin(s, Array.FindIndex(_fever, sector => sector.Rate == Model.FeverTimeRate));
    }

    private IEnumerator CoDraw(StateStack s, bool isLit)
    {
        SharedStateDelegates.PushStateRequestDrawSeasonEventRouletteApi(s, Model.EventId, isLit);
        yield return null;
        if ((ErrorCode)s.Error == ErrorCode.Not_Enough_Gem) PushStateMissingGems(s);
        if (!IsAnswered(s) || GameData.Answer<DrawSeasonEventRouletteResponse>() is not { } drawn) yield break;
        GameHelper.SetActive(_choice, false);
        _gemLabel?.Text = $"{Model.TotalGem:N0}";
        Model.SetFeverTime(drawn.FeverRate, drawn.FeverState);
        if (isLit) yield return CoLightAll();
        yield return CoSpin(s, Array.FindIndex(_sectors, sector => sector.Id == drawn.Spot));
    }

    private IEnumerator CoLightAll()
    {
        SoundManager.Play(Sounds, "change_roulet");
        for (var i = 0; i < _lamps.Length; i++)
        {
            var (lamp, rate) = (_lamps[i], _fever.ElementAtOrDefault(i).Rate);
            Hang(i, rate);
            Tween.Run(lamp, 0.6f, 1, 0.3f, Ease.OutBack, size => lamp.Transform.LocalScale = new(size));
            yield return CoPause(0.07f);
        }

        yield return CoPause(0.3f);
    }

    /// <summary>Over the last lamps it ticks slower and slower. One that isn't there leaves the wheel where it began.</summary>
    private IEnumerator CoSpin(StateStack s, int sector)
    {
        var turn = 360f / Math.Max(_lamps.Length, 1);
        var way = Turns * 360 - Math.Max(sector, 0) * turn;
        _passed = 0;
        for (var time = 0f; time < Seconds; time += Clock.Delta)
        {
            var left = 1 - time / Seconds;
            Turn(way * (1 - left * left * left));
            if ((int)(_angle / turn + 0.5f) is var passed && passed != _passed)
            {
                _passed = passed;
                SoundManager.Play(Sounds, "tick");
                Tween.Run(this, 1, 0, 0.12f, Ease.OutQuad, lean => _pointer?.LocalAngles = new(0, 0, -16 * lean));
            }

            yield return null;
        }

        Turn(way);
        yield return CoPause(0.25f);
        SoundManager.Play(Sounds, Model.IsFever ? "cutin_roulet_hit" : "se_rouelt_miss");
        if (Model.IsFever)
        {
            var lamp = _lamps.ElementAtOrDefault(Math.Max(sector, 0))?.Transform;
            _rateLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER_RATE", Model.FeverTimeRate);
            GameHelper.SetActive(_lit, true);
            lamp?.Index = lamp.Parent!.Count - 1;
            Tween.Run(this, 0, 1, 0.35f, Ease.OutBack, size =>
            {
                _glow?.LocalScale = new(MathF.Max(size, 0.01f));
                lamp?.LocalScale = new(1 + 0.45f * size);
            });
        }

        yield return CoPause(Model.IsFever ? 1.6f : 0.7f);
        Close(s, "decide_small");
        yield return null;
    }

    private void Hang(int place, int rate)
    {
        _lamps[place].Sprite = _atlas?.Get($"lamp{Math.Max(rate, 1)}");
        _lamps[place].Transform.LocalScale = Vector3.One;
    }

    /// <param name="angle">In degrees, clockwise. Lanterns hang straight down wherever they are.</param>
    private void Turn(float angle)
    {
        _angle = angle;
        _wheel?.LocalAngles = new(0, 0, -angle);
        for (var i = 0; i < _lamps.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((angle + i * 360f / _lamps.Length) * MathF.PI / 180);
            _lamps[i].Transform.AnchoredPosition = new(Radius * sin, Radius * cos - Hangs, 0);
        }
    }

    private static IEnumerator CoPause(float seconds)
    {
        for (var time = 0f; time < seconds; time += Clock.Delta) yield return null;
    }
}
