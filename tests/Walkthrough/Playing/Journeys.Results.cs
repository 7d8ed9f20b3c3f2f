using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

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
            Until(() => window.Alive() is null || Offers("ok"));
            if (window.Alive() is null)
            {
                return;
            }

            Look("result");
            Tap("ok");
        }
    }
}
