using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What the clips call at certain frames.</summary>
public sealed partial class GachaAnimationManager
{
    private const string Sheet = "shop";
    private int _turned;

    [SceneCall] public void OnEnterCircleTapTiming() => AnimationTiming = AnimationTiming.CircleTap;
    [SceneCall] public void OnFinishCircleTapAnim() => AnimationTiming = AnimationTiming.WaitState;

    [SceneCall]
    public void OnEnterShootingTiming()
    {
        AnimationTiming = AnimationTiming.ShootingStar;
        for (var i = 0; i < ShootingStarAnimations.Length; i++)
            if (DataAt(i)?.DoShootingStar == true) ShootingStarAnimations[i].Play();
    }

    [SceneCall] public void OnEnterCardTapTiming() => AnimationTiming = AnimationTiming.CardTap;

    /// <param name="number">From 1.</param>
    [SceneCall]
    public void OnFinishOpenCardAnim(int number)
    {
        if (number > 0 && number <= CountCardUnitPack) WasCheckedCards[number - 1] = true;
    }

    [SceneCall] public void OnBeginQuekeShortAnim() => BackAnimation?.Play();

    [SceneCall]
    public void OnEnterChangeSpTiming()
    {
        AnimationTiming = AnimationTiming.ChangeSp;
        for (var i = 0; i < PackCards.Length; i++)
            if (DataAt(i)?.IsSpChange == true) PackCards[i].PlayAnim("ChangeSPCard");
    }

    [SceneCall] public void OnFinishCardChangedSp() => IsFinishedSpAnim = true;
    [SceneCall] public void OnEnterPackCloseTiming() => AnimationTiming = AnimationTiming.CloseTap;

    [SceneCall]
    public void OnFinishOpenPack()
    {
        InitializePack(advance: true);
        AnimationTiming = AnimationTiming.WaitState;
    }

    [SceneCall] public void PlaySoundCommon(string cue) => SoundManager.PlayCommon(cue);
    [SceneCall] public void PlaySoundShop(string cue) => SoundManager.Play(Sheet, cue);

    /// <summary>Plays the next note of a tune, which the six cards share in whatever order they turn.</summary>
    internal void PlayNextNote() => PlaySoundShop($"turn_{_turned++ % CountCardUnitPack + 1}");
}
