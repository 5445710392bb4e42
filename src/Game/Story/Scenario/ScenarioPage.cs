namespace Scenario;

/// <summary>The current page: its text appears letter by letter, and stays until a tap or until it turns by itself.</summary>
public sealed class ScenarioPage(ScenarioEngine engine)
{
    public const string TitleWindow = "TitleTextWindow";
    private const float LettersASecond = 45, Comma = 0.12f, Stop = 0.25f, Rest = 1, RestALetter = 0.025f;

    private float _pause, _rest;

    public ScenarioLabel? Label { get; private set; }
    public int Number { get; private set; }
    public ScenarioPageData? Data => Label?.Pages.ElementAtOrDefault(Number);

    public CharacterInfo? CharacterInfo { get; set; }
    /// <summary>Empty if nobody speaks.</summary>
    public string CharacterLabel => CharacterInfo?.Label ?? "";
    /// <summary>Characters who speak together.</summary>
    public string[] MultiLipSync { get; set; } = [];
    public string[] Speakers => MultiLipSync.Length > 0 ? MultiLipSync : CharacterLabel == "" ? [] : [CharacterLabel];

    public event Action? OnBeginPage, OnChangeText;

    public string Text { get; private set; } = "";
    /// <summary>How many letters are shown.</summary>
    public float Typed { get; private set; }
    public bool IsTyping => IsOpen && Typed < Text.Length;
    /// <summary>A text is shown and hasn't been turned yet.</summary>
    public bool IsOpen { get; private set; }
    /// <summary>The reader didn't wait for the last text, or for what has held the story since: until the next text, fades are skipped.</summary>
    public bool IsHurried { get; set; }
    public bool IsTitle => Data?.WindowName == TitleWindow;

    public void Begin(ScenarioLabel label, int number)
    {
        (Label, Number, CharacterInfo, MultiLipSync) = (label, number, null, []);
        if (Data?.Text != null && !IsTitle) engine.Log.AddPage();
        OnBeginPage?.Invoke();
    }

    public void ShowText(ScenarioRow row)
    {
        // The player's name is plain text, whatever it contains.
        Text = engine.Spoken(row[Cell.Text]);
        (Typed, _pause, _rest, IsOpen, IsHurried) = (0, 0, 0, true, false);
        engine.Windows.Open(this);
        if (row[Cell.Voice] != "" && Speakers.Length > 0) engine.Sound.PlayVoice(Speakers[0], row[Cell.Voice]);
        OnChangeText?.Invoke();
    }

    /// <summary>The first tap shows the whole text, the next one turns the page.</summary>
    public void Tap()
    {
        if (IsTyping) (Typed, IsHurried) = (Text.Length, true);
        else Turn();
    }

    /// <summary>The duration of a fade that normally takes this many seconds.</summary>
    public float ToSkippedTime(float seconds) => IsHurried ? 0 : seconds;

    /// <summary>Closes the page without adding it to the log.</summary>
    public void End()
    {
        (IsOpen, Text, Typed) = (false, "", 0);
        engine.Sound.StopVoice();
    }

    public void Tick(float seconds)
    {
        if (!IsOpen) return;
        if (IsTyping) Type(seconds);
        else if (engine.Config.AutoPage && !engine.Sound.IsSpeaking && (_rest += seconds) > Rest + RestALetter * Text.Length) Turn();
    }

    private void Turn()
    {
        if (Data is { Text: { } text } && !IsTitle) engine.Log.Add(text, CharacterInfo);
        End();
    }

    private void Type(float seconds)
    {
        for (var left = seconds; left > 0 && IsTyping;)
        {
            var wait = MathF.Min(left, _pause);
            (_pause, left) = (_pause - wait, left - wait);
            if (left <= 0) return;
            // A step ends with the letter that is being written; after some punctuation marks there is a pause.
            var step = MathF.Min(left, (MathF.Floor(Typed) + 1 - Typed) / LettersASecond + 1e-5f);
            var before = (int)Typed;
            Typed += step * LettersASecond;
            left -= step;
            if ((int)Typed == before || (int)Typed >= Text.Length || !char.IsWhiteSpace(Text[(int)Typed])) continue;
            _pause = Text[before] switch
            {
                ',' or ';' or ':' => Comma,
                '.' or '!' or '?' or '…' => Stop,
                _ => 0,
            };
        }
    }
}
