using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A prize flies to its counter from where the player took it, and the counter jumps. It waits while a dialog still announces it.</summary>
internal sealed class PrizeFlight(UIMenuHeader header, Transform[] counters)
{
    private const int Most = 6;
    private const float Seconds = 0.55f, Apart = 0.06f, Size = 56, Fan = 130, JumpSeconds = 0.24f, JumpHeight = 0.4f;
    /// <summary>The time in which a dialog that announces the prize will have opened, in seconds.</summary>
    private const float DialogSeconds = 0.3f;
    /// <summary>The largest gain of each counter that is no prize: stamina recovers by itself, a point at a time.</summary>
    private static readonly long[] Unnoticed = [1, 0, 0];

    /// <summary>
    /// The player, and the counts last shown to them: whatever came in just before or during a story or fight flies when they next see the counters.
    /// </summary>
    private static readonly PerWorld<(long Player, long Gems, long Coins)> Shown = new(() => default);

    private readonly long[] _waiting = new long[3];
    private readonly Tween?[] _jumps = new Tween?[3];
    private (long Gems, long Coins, long Stamina)? _known;
    private Vector2 _taken;
    private float _left;

    public void Tick((long Gems, long Coins, long Stamina) purse, bool isCovered)
    {
        if (Input.Touches is [.., var touch]) _taken = Input.PlaceOn(header.Object, touch.Position) ?? _taken;
        var player = gv.Instance!.My!.Id;
        var known = _known ?? (Shown.Value.Player == player ? (Shown.Value.Gems, Shown.Value.Coins, purse.Stamina) : purse);
        if (known != purse) Note(purse.Stamina - known.Stamina, purse.Gems - known.Gems, purse.Coins - known.Coins);
        _known = purse;
        _left = isCovered ? 0 : _left - Clock.Delta;
        for (var i = 0; i < counters.Length && !isCovered && _left <= 0; i++)
        {
            if (_waiting[i] > 0) Send(i, (int)Math.Min(_waiting[i], Most));
            _waiting[i] = 0;
        }

        if (!_waiting.AsSpan().ContainsAnyExcept(0)) Shown.Value = (player, purse.Gems, purse.Coins);
    }

    /// <param name="more">The gain of each counter, in their order.</param>
    private void Note(params ReadOnlySpan<long> more)
    {
        _left = DialogSeconds;
        for (var i = 0; i < more.Length; i++)
            if (more[i] > Unnoticed[i]) _waiting[i] += more[i];
    }

    private void Send(int counter, int pieces)
    {
        var goal = header.Transform.FromWorld(counters[counter].ToWorld(new(counters[counter].Box.Center, 0)));
        for (var i = 0; i < pieces; i++)
        {
            var piece = new SceneObject("Prize", header.Transform).Add<Image>();
            piece.Sprite = counters[counter].Object.Get<Image>()?.Sprite;
            piece.Transform.SizeDelta = new(Size);
            // The pieces spread like a hand of cards, and meet again at the top.
            var (x, y) = MathF.SinCos((i + 0.5f) / pieces * MathF.Tau);
            var (from, over, to) = (_taken, _taken + new Vector2(x, y) * Fan * 2, new Vector2(goal.X, goal.Y));
            var isFirst = i == 0;
            Tween.Run(piece, 0, 1, Seconds + i * Apart, Ease.InOutSine, way =>
            {
                piece.Transform.AnchoredPosition = new(Vector2.Lerp(Vector2.Lerp(from, over, way), Vector2.Lerp(over, to, way), way), 0);
                piece.Transform.LocalScale = new(0.6f + MathF.Sin(way * MathF.PI) * 0.6f);
            }, () =>
            {
                World.Destroy(piece.Object);
                Jump(counter);
                if (isFirst) SoundManager.PlayCommon("gauge_increase");
            });
        }
    }

    private void Jump(int counter)
    {
        _jumps[counter]?.Stop();
        _jumps[counter] = Tween.Run(
            counters[counter], 0, 1, JumpSeconds, Ease.Linear, way => counters[counter].LocalScale = new(1 + JumpHeight * MathF.Sin(way * MathF.PI)));
    }
}
