using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>Plays any downloaded film.</summary>
public sealed class LayerMovie : LayerViewer
{
    private const string Folder = "mana/", Ending = ".usm";

    [Scene] private MoviePlayer? _movieController;
    [Scene] private Transform? _movieScreen;
    [Scene] private Label? _movieSizeLabel, _movieTimeLabel, _patternFrame;
    [Scene] private Dropdown? _movieDropdown;
    [Scene] private Slider? _movieTimeSlider;

    private Film Film => _movieController!.ManaPlayer!;

    public override void Reset()
    {
        base.Reset();
        _movieController!.Release();
        _movieController.HideScreen();
        _movieSizeLabel!.Text = "";
    }

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        Fill(_movieDropdown!, AssetBundleManager.Catalog.Keys.Where(key => key.StartsWith(Folder, StringComparison.Ordinal))
            .Select(key => key[Folder.Length..].Replace(Ending, ""))
            .Order(StringComparer.Ordinal));
        return base.SqStateInit_(s);
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ViewerButtonId.Exit: PullLayer(); break;
            case ViewerButtonId.Play when PathOf(Chosen(_movieDropdown!)) is not "" and var path: s.Push(CoStatePlay_(path)); break;
            case ViewerButtonId.Play: Refuse("ファイルが存在しません"); break;
            case ViewerButtonId.Pause: Film.Pause(!Film.Paused); break;
            case ViewerButtonId.Stop:
                Film.Stop();
                Film.Pause(false);
                break;
        }

        ShowTime();
        return StateStackResult.Yield;
    }

    /// <summary>The chapters' films have no file extension.</summary>
    private static string PathOf(string name) =>
        GameData.ToMovieAssetBundlePath(name + Ending) is not "" and var path ? path : GameData.ToMovieAssetBundlePath(name);

    private void ShowTime()
    {
        var frame = Math.Max(0, Film.Frame);
        _movieTimeSlider!.Value = frame / MathF.Max(1, Film.Count - 1);
        _movieTimeLabel!.Text = $"{Clock(Film.Frame < 0 ? 0 : Film.Time)}/{Clock(Film.Frame < 0 ? 0 : Film.Length)}";
        _patternFrame!.Text = GameData.GetFixedText($"{frame}枚目");
    }

    /// <summary>Minutes, seconds and sixtieths of a second.</summary>
    private static string Clock(float seconds) => $"{(int)(seconds / 60):00}:{(int)(seconds % 60):00}:{(int)(seconds % 1 * 60):00}";

    private IEnumerator CoStatePlay_(string path)
    {
        if (!_movieController!.HasStopped)
        {
            Refuse(Film.Status == FilmStatus.Playing ? "再生中です" : "停止していません");
            yield break;
        }

        _movieController.Release();
        _movieController.SetFile(path);
        _movieController.Prepare();
        yield return Wait.Until(this, "the film", () => _movieController.IsReady || _movieController.HasStopped);
        if (!_movieController.IsReady)
        {
            Refuse("ファイルが開けませんでした");
            yield break;
        }

        var (size, room) = (Film.Size, _movieScreen!.Parent!.Size);
        _movieSizeLabel!.Text = $"size({size.X},{size.Y})";
        size *= MathF.Min(room.X / size.X, room.Y / size.Y);
        _movieScreen.Resize(size.X, size.Y);
        _movieController.Play();
        yield return null;
        _movieController.ShowScreen();
    }
}
