using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

public static partial class FightUtil
{
    /// <summary>A deck flies out beside the board, is shuffled there and comes back.</summary>
    public static IEnumerator AnimePlayShuffleLibrary(ModelFight model, PlayerContext player)
    {
        var library = player.Library;
        var deck = model.NewObject("Shuffle");
        if (library == null || deck == null) yield break;
        var speed = model.Context.TimeScale;
        var (home, aside) = (library.Transform.LocalPosition, player.IsOwner ? new Vector3(2, 1, -3) : new(-2, 1, 3));
        library.Transform.LocalScale = library.Transform.LocalScale with { Y = library.CurrentScaleY };
        deck.Get<CardShuffleSE>()?.SetModel(model, player);
        deck.Transform.SetParent(library.Transform.Parent, keep: false);
        GameHelper.SetActive(library, false);
        GameHelper.SetActive(deck, true);
        SoundManager.PlayFight("card_move");
        yield return Fly(deck.Transform, home, aside, 0.12f / speed);

        var (clips, clip) = (deck.Get<ClipPlayer>(), player.IsOwner ? "Shuffle1" : "Shuffle2");
        if (clips != null && clips.Play(clip))
        {
            clips[clip]!.Speed = speed;
            yield return Wait.Until(model, "the shuffling", () => !clips.IsPlaying(clip));
        }

        yield return Fly(deck.Transform, aside, home, 0.1f / speed);
        SoundManager.PlayFight("card_put");
        GameHelper.SetActive(library, true);
        model.DelObject(deck);
    }

    private static IEnumerator Fly(Transform what, Vector3 from, Vector3 to, float seconds)
    {
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + Director.DeltaTime / seconds);
            what.LocalPosition = Vector3.Lerp(from, to, Tween.At(Ease.OutQuint, t));
            yield return null;
        }
    }
}
