using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>Removes particles when their time is over. It counts with the board, so that unseen ones end, too: fights wait for them.</summary>
public sealed class GlintEnd : TaskNode
{
    private float _left;

    public void Begin(ModelFight model, GlintController glint)
    {
        _left = glint.Delay + (glint.Glint?.Data?.Length ?? 0) / model.Context.TimeScale;
        model.RootTask?.Append(this);
    }

    public override int OnUpdate(float dt)
    {
        _left -= dt;
        if (_left <= 0) World.Destroy(Object);
        return 0;
    }
}
