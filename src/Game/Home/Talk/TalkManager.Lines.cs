using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The current talk, line by line.</summary>
public sealed partial class TalkManager
{
    /// <summary>A voice may finish long before the reader does.</summary>
    private const float ShortestLine = 2, LetterSeconds = 0.1f, Pause = 0.1f;
    private const string Invited = "招待";

    private readonly Behavior<TalkFlow> _timer = new();
    private List<TalkInfo> _lines = [];
    private int _line = -1;
    private Routine? _play;
    private bool _skip;

    public bool IsTalking => _line != -1;

    /// <summary>Moves on to the next line.</summary>
    public void SkipTalk() => _skip = IsTalking;

    public void EndTalk()
    {
        Balloon?.SetDisplay(false);
        Finish();
    }

    private void Begin(TalkAssembler assembler, Speaker starter)
    {
        _lines = assembler.Assemble(starter, _groups);
        if (assembler.CameraTarget) MoveCameraTarget(assembler.CameraTargetTo);
        foreach (var line in _lines) _speakers[line.SpeakerId].SetPlaying();
        starter.ClearStarter();
        if (_lines.Count == 0) return;
        _line = 0;
        _play = Run(CoPlay());
    }

    private IEnumerator CoPlay()
    {
        for (; _line < _lines.Count; _line++)
        {
            var (line, speaker) = (_lines[_line], _speakers[_lines[_line].SpeakerId]);
            Say(line, speaker);
            // A balloon that stays can still be read when the player may already ask for the next talk.
            var reading = line.HideBalloon ? line.Text.Length * LetterSeconds : 0;
            for (Time(Math.Max(ShortestLine, reading)); !_skip && (speaker.IsPlayingSound || _timer.IsRun);)
            {
                if (Balloon3D != null && Balloon == Balloon3D)
                {
                    PutOver(Balloon3D.Object, speaker.Transform.Position);
                    Balloon3D.KeepOnScreen();
                }

                yield return null;
            }

            if (line.HideBalloon) Balloon?.SetDisplay(false);
            for (Time(Pause); _timer.IsRun;) yield return null;
        }

        _play = null;
        Finish();
    }

    private void Say(TalkInfo line, Speaker speaker)
    {
        VoiceManager.StopAll();
        _skip = false;
        Balloon?.SetDisplay(true);
        Balloon?.SetText(line.Text);
        Balloon?.SetButton(line.DisplayButton, line.DisplayButton ? GameData.GetFixedText(Invited) : "");
        Balloon?.StandBeside(speaker.BalloonLeft, speaker.BalloonFoot);
        speaker.PlayAnimation(line.Action);
        speaker.PlaySound(line.Voice);
    }

    private void Time(float seconds) => _timer.Start(new(), new(), seconds);

    private void Finish()
    {
        Stop(_play);
        (_play, _skip) = (null, false);
        ReturnCamera();
        _timer.End();
        foreach (var line in _lines) _speakers.GetValueOrDefault(line.SpeakerId)?.SetEnd();
        _groups.RemoveAll(g => g.Selected);
        _lines = [];
        _line = -1;
    }
}
