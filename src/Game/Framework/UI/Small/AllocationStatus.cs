namespace Plinth.Components;

/// <summary>For developers: how much memory the game holds and how often it is collected.</summary>
public sealed class AllocationStatus : Component
{
    /// <summary>Seconds over which the rate is taken.</summary>
    private const float Window = 0.3f;

    [Scene] private Label? _text;
    [Scene] private bool _needsShow = true;
    [Scene] private bool _needsShowFps;
    private long _held, _peak, _heldAtCollect, _heldBefore, _rate;
    private int _collects;
    private float _lastCollect, _collectEvery, _frameAtCollect = 1, _lastRate = -9999;

    protected override void OnLate()
    {
        if (!_needsShow || _text == null) return;
        var now = (float)Clock.SinceStart;
        if (GC.CollectionCount(0) != _collects)
            (_collects, _collectEvery, _lastCollect, _frameAtCollect, _heldAtCollect) = (GC.CollectionCount(0), now - _lastCollect, now, Clock.Delta, _held);
        _held = GC.GetTotalMemory(false);
        _peak = Math.Max(_peak, _held);
        if (now - _lastRate > Window)
        {
            if (_held >= _heldBefore) _rate = _held - _heldBefore;
            (_lastRate, _heldBefore) = (now, _held);
        }

        _text.Text = $"""
            Currently allocated           {_held / 1e6:0}mb
            Peak allocated                {_peak / 1e6:0}mb (last  collect {_heldAtCollect / 1e6:0} mb)
            Allocation rate               {_rate / 1e6:0.0}mb
            Collection frequency      {_collectEvery:0.00}s
            Last collect delta            {_frameAtCollect:0.000}s ({1 / _frameAtCollect:0.0} fps)
            """ + (_needsShowFps ? $"\n{1 / Clock.Delta:0.0} fps" : "");
    }
}
