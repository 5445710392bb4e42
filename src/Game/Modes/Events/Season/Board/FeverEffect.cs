namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The town in a fever: one house after the other lights its windows, and the rate appears above the roofs for a moment.</summary>
public sealed class FeverEffect : Component
{
    private const float Seconds = 0.9f, Each = 0.3f;

    /// <summary>The windows' lights, from the back to the front.</summary>
    [Scene] private Image[] _lights = [];
    [Scene] private Image? _scraps;
    [Scene] private Label? _rateLabel;

    private Tween? _change;
    private Color[]? _colours;

    /// <summary>0: no fever is shown.</summary>
    public int Rate { get; private set; }

    /// <param name="rate">What tokens are multiplied by.</param>
    /// <param name="startFever">It begins now, before the player's eyes.</param>
    public void SetFeverState(int rate, bool startFever)
    {
        Rate = rate;
        _rateLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER", rate);
        GameHelper.SetActive(_rateLabel, startFever);
        GameHelper.SetActive(this, true);
        Change(startFever, isOn: true);
    }

    public void EndFever(bool isSeen = true)
    {
        Rate = 0;
        GameHelper.SetActive(_rateLabel, false);
        Change(isSeen, isOn: false);
    }

    private void Change(bool isSeen, bool isOn)
    {
        _change?.Stop();
        _colours ??= [.. _lights.Select(light => light.Color)];
        _change = Tween.Run(this, 0, 1, isSeen ? Seconds : 0, Ease.Linear, way =>
        {
            for (var i = 0; i < _lights.Length; i++)
            {
                var on = Math.Clamp((way - (1 - Each) * i / _lights.Length) / Each, 0, 1);
                _lights[i].Color = _colours[i].WithAlpha(_colours[i].A * (isOn ? on : 1 - on));
            }

            _scraps?.Color = Color.White.WithAlpha(isOn ? way : 1 - way);
            _rateLabel?.Transform.LocalScale = new(MathF.Max(0.01f, Tween.At(Ease.OutBack, MathF.Min(1, way * 4)) * MathF.Min(1, (1 - way) * 6)));
            if (way < 1) return;
            GameHelper.SetActive(_rateLabel, false);
            GameHelper.SetActive(this, isOn);
        });
    }
}
