using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Plinth.Process;

/// <summary>How a request goes by: the window opens, waits for a choice and closes.</summary>
public sealed partial class LayerNotice
{
    /// <summary>Seconds of calm before the window opens and before it closes.</summary>
    private const float Calm = 0.25f;

    private bool _masked;

    private StateStackResult SqStateEnter(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            GameHelper.SetActive(this, false);
            SharedStateDelegates.PushStateWaitForRealSeconds(s, Calm);
        }
        else if (s.Phase == 1)
        {
            s.Phase = 2;
            HoldMask(true);
            GameHelper.SetActive(this, true);
            Animator?.Play("open");
        }
        else if (HasStopped("open"))
        {
            GameHelper.SetActive(ButtonClose.Body, Handles[0].HasClose);
            s.Pull();
        }

        return StateStackResult.Yield;
    }

    private StateStackResult SqStateWait(StateStack s)
    {
        var h = Handles[0];
        if (SelectedButton == null && h.Focused) Ask(h);
        if (SelectedButton == null) return StateStackResult.Yield;
        s.Pull();
        h.CloseReason = CloseReason = new(SelectedButton);
        if (h.OnSelected != null) h.OnSelected(CloseReason);
        else SoundManager.PlayCommon("decide_small");
        return StateStackResult.Yield;
    }

    /// <summary>The back key never reaches what lies below, also when it chooses nothing.</summary>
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

    private StateStackResult SqStateLeave(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            GameHelper.SetActive(ButtonClose.Body, false);
            SharedStateDelegates.PushStateWaitForRealSeconds(s, Calm);
        }
        else if (s.Phase == 1)
        {
            s.Phase = 2;
            HoldMask(false);
            Animator?.Play("close");
        }
        else if (HasStopped("close"))
        {
            Handles[0].Close();
            Handles.RemoveAt(0);
            // The next one rebuilds this very stack. After the last one the director puts the window away.
            if (IsActive) Show(Handles[0]);
        }

        return StateStackResult.Yield;
    }

    private bool HasStopped(string clip)
    {
        if (!Wait.Done(this, clip, Animator?.IsPlaying != true)) return false;
        Animator?.Stop();
        return true;
    }

    /// <summary>The mask counts its holders, so this one takes and leaves it once.</summary>
    private void HoldMask(bool hold)
    {
        if (_masked == hold) return;
        _masked = hold;
        SystemUI.SetMaskEnabled(hold);
    }
}
