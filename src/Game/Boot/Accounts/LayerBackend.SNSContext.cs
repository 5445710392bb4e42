using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scripts;
using Nexa;
using Server.Common;
using Sixfold.Game.Boot;

namespace Client.Scenes.Title;

public sealed partial class LayerBackend
{
    /// <summary>One service, and what can be done with it.</summary>
    public sealed class SNSContext
    {
        private const int No = 0;

        /// <summary>The end of the names of the service's buttons.</summary>
        public string RowName = "";
        public gv.InheritSNSTypes SNSType;
        public SceneObject? LinkerBehaviour;
        public Label? AuthLabel, RegisterLabel;
        public SceneObject? LinkedRoot;
        public Button? RegisterButton, ActivateButton;

        public ISNSLinker? Linker => field ??= LinkerBehaviour?.Get<ISNSLinker>();
        /// <summary>The linked account's name, according to the accounts' desk.</summary>
        public string LinkedId { get; set; } = "";
        public bool IsSNSLinking => GameData.IsLoggedIn && LinkedId != ""
            && gv.Instance?.LinkSNSInfoList?.Exists(link => link.InheritSNSType == (int)SNSType && link.IsAlreadyLinked) == true;

        public void SetStatus(string text, bool isLinked, string person)
        {
            if (RegisterLabel != null) (RegisterLabel.Rich, RegisterLabel.Text) = (true, GameData.GetFixedText(text));
            AuthLabel?.Text = person;
            GameHelper.SetActive(LinkedRoot, isLinked);
        }

        /// <summary>Signs in only to check that it works.</summary>
        public IEnumerator LoginCoroutine(StateStack s)
        {
            yield return CoSignIn(s);
            if (!s.Check) yield break;
            var links = new Answer();
            Linker!.LinkCheck(_ => links.Succeed(""), links.Fail);
            yield return links.Wait();
        }

        public IEnumerator LinkCoroutine(StateStack s, BackendAuth backend)
        {
            yield return CoSignIn(s);
            if (!s.Check) yield break;
            yield return CoEnter(backend);
            if (backend.HasLogin) SharedStateDelegates.PushStateRequestLinkSNSApi(s, (int)SNSType, backend.Id);
            yield return null;
            if (!backend.HasLogin || s.Error != 0)
            {
                yield return CoFail(s);
                yield break;
            }

            var linked = new Answer();
            Linker!.Link(true, linked.Succeed, linked.Fail);
            yield return linked.Wait();
            yield return CoTell(s, linked.Error == null ? "DATA_LINK-REGISTER_COMPLETED" : "DATA_LINK-FRUSTRATION");
        }

        public IEnumerator UnlinkCoroutine(StateStack s, BackendAuth backend)
        {
            yield return CoAsk(s, "DATA_LINK-CAUTION_UNLINK");
            if (!s.Check) yield break;
            yield return CoEnter(backend);
            if (backend.HasLogin) SharedStateDelegates.PushStateRequestReleaseLinkSNSApi(s, (int)SNSType, backend.Id);
            yield return null;
            if (!backend.HasLogin || s.Error != 0)
            {
                yield return CoFail(s);
                yield break;
            }

            var released = new Answer();
            Linker!.Unlink(released.Succeed, released.Fail);
            yield return released.Wait();
            yield return CoTell(s, released.Error == null ? "DATA_LINK-UNREGISTER_COMPLETED" : "DATA_LINK-FRUSTRATION");
        }

        /// <summary>Brings a player to this device. The one who is here now can only come back through a link of their own.</summary>
        public IEnumerator ActivateCoroutine(StateStack s)
        {
            var fight = FightUtil.LoadSettings(SaveDataFormat.Encrypted);
            if (ModelAdventure.HasInterruptedData || fight is { FightType: not (FightType.Tutorial or FightType.Training or FightType.Challenge) })
            {
                yield return CoTell(s, "DATA_LINK-TAKEOVER_REJECTED");
                yield break;
            }

            yield return CoSignIn(s);
            if (!s.Check) yield break;
            var found = new Answer();
            Linker!.LoginBackend(found.Succeed, found.Fail);
            yield return found.Wait();
            if (found.Value == "")
            {
                yield return CoTell(s, found.Error == AccountDesk.Offline ? "DATA_LINK-FRUSTRATION"
                    : SNSType == gv.InheritSNSTypes.None ? "DATA_LINK-UNKNOWN_CODE" : "DATA_LINK-SNS_LOGIN_FAILURE");
                yield break;
            }

            SharedStateDelegates.PushStateRequestGetInheritInfoBySNSApi(s, (int)SNSType, found.Value, null);
            yield return null;
            if (s.Error != 0 || GameData.Answer<GetInheritInfoBySNSResponse>() is not { } player)
            {
                yield return CoFail(s);
                yield break;
            }

            if (GameData.IsLoggedIn && player.UserId == gv.Instance?.My?.Id)
            {
                yield return CoTell(s, "DATA_LINK-TAKEOVER_MYSELF");
                yield break;
            }

            // In the place of a player who has moved away, the login puts a new one, who has nothing to lose.
            var losesAnother = GameData.IsLoggedIn && GameData.HasPrologueFinished;
            yield return CoAsk(s, losesAnother ? "DATA_LINK-TAKEOVER_CONFIRMATION" : "DATA_LINK-TAKEOVER_NEW", player.Name, player.Fg);
            if (!s.Check) yield break;
            SharedStateDelegates.PushStateRequestGetUniqueIdApi(s);
            yield return null;
            if (s.Error == 0) SharedStateDelegates.PushStateRequestInheritBySNSApi(s, (int)SNSType, found.Value, GameData.Uuid);
            yield return null;
            if (s.Error != 0)
            {
                yield return CoFail(s);
                yield break;
            }

            GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
            GameData.RemoveApiResponse(GameData.ApiKeyOfLaunch);
            LocalPlayer.Replace(player.UserId, player.Name ?? "");
            yield return CoTell(s, "DATA_LINK-TAKEOVER_COMPLETED");
            SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.Fatal);
            yield return null;
        }

        /// <summary>Signs in. Afterwards Check says whether that worked.</summary>
        private IEnumerator CoSignIn(StateStack s)
        {
            // A code doesn't involve another service.
            if (SNSType != gv.InheritSNSTypes.None)
            {
                yield return CoAsk(s, "DATA_LINK-CAUTION");
                if (!s.Check) yield break;
            }

            Linker!.Login();
            while (Linker.LoginProcessing) yield return null;
            s.Check = Linker.HasLogin;
            AuthLabel?.Text = s.Check && SNSType != gv.InheritSNSTypes.None ? Linker.UserId ?? "" : "";
            Linker.Logout();
            if (!s.Check) yield return CoTell(s, "DATA_LINK-SNS_LOGIN_FAILURE");
        }

        private static IEnumerator CoTell(StateStack s, string preset)
        {
            var check = s.Check;
            SystemUI.Ask(s, preset);
            yield return null;
            s.Check = check;
        }

        private static IEnumerator CoAsk(StateStack s, string preset, params object?[] argv)
        {
            var answer = No;
            SystemUI.Ask(s, SystemUI.Dialog(preset, argv, null), chosen => answer = chosen);
            yield return null;
            s.Check = answer != No;
            if (!s.Check) yield return CoTell(s, "DATA_LINK-CANCELED");
        }
    }
}
