/*
 * Goes through a quest's result one screen per round: it waits for a panel or popup, saves its
 * picture, taps "ok" and begins again, until the window has gone.
 */
using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Effect;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Looks at every panel of a quest's result and at the popups between them, until the result has gone.</summary>
    protected void ReadResult()
    {
        Reach("QuestBattleResult");
        var window = The<BattleResultWindowPresenter>();
        while (true)
        {
            Until(() => window.Alive() is null || window.OkButton.Interactable || Popup() is not null);
            if (window.Alive() is null)
            {
                return;
            }

            var popup = Popup();
            See(popup?.SceneName ?? "QuestBattleResult");
            // The gain of power has to be filmed before the tap on "ok" that leads on from this
            // panel.
            if (popup is null && All<BattleResultCharacterExpsPresenter>().Length > 0 && Shows("等級提升"))
            {
                Until(() => The<TotalPowerChangeAnimationPresenter>().Animation.State.Value == EffectState.Play, what: "the gain of power");
                Film("power", pause: 0.25f);
            }

            Tap("ok");
            // Waits until the popup has gone or another is on top, or the next round would take
            // the same one again.
            Until(() => popup.Alive() is null || Popup() != popup);
        }

        static SolvanePopupSceneBase? Popup() => Eyes.Scene as SolvanePopupSceneBase;
    }
}
