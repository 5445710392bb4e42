using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Who says hello, and what.</summary>
public abstract partial class LayerLoginBonusShowBase
{
    private const string NoAdvMotion = "なし";
    /// <summary>A line without a voice still needs time to be read.</summary>
    private const float SecondsToRead = 1, SecondsALetter = 0.04f;

    [Scene] private FighterStage? _figure;
    [Scene] private Balloon? _balloon;

    public LoginBonusTalkRecord[] TalkRecordList { get; private set; } = [];
    /// <summary>While a speaker says all the card's lines, "Skip" leads to the next line.</summary>
    protected bool IsTalking { get; private set; }
    /// <summary>The speaker's name, as used in the names of sprites.</summary>
    protected string Speaker => SpeakerOf(Card);

    private long SpeakerId => TalkRecordList.FirstOrDefault()?.Character ?? 0;

    protected static string SpeakerOf(LoginBonusDateRecord? card) =>
        LinesOf(card).FirstOrDefault() is { } line ? GameData.CharacterIdToCharacterName(line.Character).ToLowerInvariant() : "";

    /// <summary>If the card lacks the line, nothing changes.</summary>
    protected void Talk(int index)
    {
        if (TalkRecordList.ElementAtOrDefault(index) is not { } line) return;
        if (line.Text > 0)
        {
            _balloon?.SetDisplay(true);
            _balloon?.SetText(TextOf(line));
        }

        if (line.AdvMotion != NoAdvMotion) _figure?.Move(line.AdvMotion);
        VoiceManager.Play(GameData.CharacterIdToSystemCueSheetName(line.Character), line.CueName);
    }

    /// <summary>Says one line after the other, each at a tap or also by itself.</summary>
    protected IEnumerator StateTalkAll(bool isAutoPlay)
    {
        IsTalking = true;
        for (var i = 0; i < TalkRecordList.Length; i++)
        {
            Talk(i);
            (_waited, var reading) = (0, SecondsToRead + TextOf(TalkRecordList[i]).Length * SecondsALetter);
            yield return null;
            while (!IsNext && !IsSkip && !(isAutoPlay && _waited > reading && !VoiceManager.IsPlayingLatestPlayback)) yield return null;
            VoiceManager.StopAll();
            yield return null;
        }

        IsTalking = false;
    }

    private static IEnumerable<LoginBonusTalkRecord> LinesOf(LoginBonusDateRecord? card) =>
        (GameData.LoginBonusTalkTable?.Records ?? []).Where(line => line.GroupId == card?.LoginBonusTalkGroupId).OrderBy(line => line.Order);

    private static string TextOf(LoginBonusTalkRecord line) => GameData.LoginBonusTalkTextTable?[line.Text]?.ja ?? $"{line.Text}";

    private void PushStateLoadPuppet2DCharacter(StateStack s)
    {
        IsTalking = false;
        TalkRecordList = [.. LinesOf(Card)];
        _balloon?.SetDisplay(false);
        if (SpeakerId > 0) MenuStateDelegates.PushStateFigureLoader(s, [GameData.CharacterIdToFightSkinId(SpeakerId)], Model!.ObjectPool);
    }

    /// <summary>The speaker steps in. If the figure doesn't load, there is only the voice.</summary>
    private void Enter() => _figure?.Show(Model!.ObjectPool, GameData.CharacterIdToFightSkinId(SpeakerId));
}
