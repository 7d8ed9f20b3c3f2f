using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Scene;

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
            Tap("ok");
            Until(() => popup is null || Popup() != popup);
        }

        static SolvanePopupSceneBase? Popup() => Eyes.Scene as SolvanePopupSceneBase;
    }
}
