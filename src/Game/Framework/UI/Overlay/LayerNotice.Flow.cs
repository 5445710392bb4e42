using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Plinth.Process;

/// <summary>What happens to a request: the window opens, waits for a choice and closes.</summary>
public sealed partial class LayerNotice
{
    /// <summary>Seconds of calm before the window opens and before it closes.</summary>
    private const float Calm = 0.25f;

    private bool _masked;

    private IEnumerator CoEnter()
    {
        GameHelper.SetActive(this, false);
        SharedStateDelegates.PushStateWaitForRealSeconds(Fsm, Calm);
        yield return null;
        HoldMask(true);
        GameHelper.SetActive(this, true);
        yield return CoPlay("open");
        GameHelper.SetActive(ButtonClose.Body, Handles[0].HasClose);
    }

    private IEnumerator CoWait()
    {
        var h = Handles[0];
        while (true)
        {
            if (SelectedButton == null && h.Focused) Ask(h);
            if (SelectedButton != null) break;
            yield return null;
        }

        h.CloseReason = CloseReason = new(SelectedButton);
        if (h.OnSelected != null) h.OnSelected(CloseReason);
        else SoundManager.PlayCommon("decide_small");
    }

    /// <summary>The back key never reaches the screen below, even if it chooses nothing.</summary>
    private static void Ask(Handle h)
    {
        if (TouchDispatcher.BackButtonTouched)
        {
            TouchDispatcher.AcceptBackButton();
            h.DoBack();
        }
        else if (h.SelectFunc != null)
        {
            h.DoSelect(h.SelectFunc());
        }
    }

    private IEnumerator CoLeave()
    {
        GameHelper.SetActive(ButtonClose.Body, false);
        SharedStateDelegates.PushStateWaitForRealSeconds(Fsm, Calm);
        yield return null;
        HoldMask(false);
        yield return CoPlay("close");
        Handles[0].Close();
        Handles.RemoveAt(0);
        // The next request rebuilds this very stack. After the last one the director puts the window away.
        if (IsActive) Show(Handles[0]);
    }

    private IEnumerator CoPlay(string clip)
    {
        Animator?.Play(clip);
        do yield return null;
        while (!Wait.Done(this, clip, Animator?.IsPlaying != true));
        Animator?.Stop();
    }

    /// <summary>The mask counts its holders, so the window takes and releases it only once.</summary>
    private void HoldMask(bool hold)
    {
        if (_masked == hold) return;
        _masked = hold;
        SystemUI.SetMaskEnabled(hold);
    }
}
