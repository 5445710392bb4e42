namespace Plinth.UI;

/// <summary>For developers: the recent frames per second.</summary>
public sealed class FpsCounter : Singleton<FpsCounter>
{
    /// <summary>Seconds before the first number, and after which older frames count for less.</summary>
    private const double Least = 5, Most = 60;

    [Scene] public Label? Number;
    private string _sceneName = "";
    private double _timer;
    private int _count, _fps;

    public static void SetActive(bool value) => GameHelper.SetActive(Instance?.Number, value);

    protected override void OnStart() => GameHelper.SetActive(this, DebugHelper.IsDebugBuild);

    protected override void OnFrame()
    {
        if (_sceneName != Director.ThisScene) (_sceneName, _timer, _count) = (Director.ThisScene, 0, 0);
        _timer += Director.DeltaTime;
        _count++;
        if (Number == null || _timer < Least) return;
        var fps = (int)Math.Round(_count / _timer);
        if (fps != _fps) Number.Text = (_fps = fps).ToString();
        if (_timer >= Most) (_count, _timer) = ((int)Math.Round(_count / _timer * Least), Least);
    }
}
