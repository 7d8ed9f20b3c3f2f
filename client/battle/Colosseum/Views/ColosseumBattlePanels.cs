/*
 * Shows the state of a colosseum battle around the field: names, clock and counters while it runs,
 * the menu, and the figures behind an irregular end. The info and menu presenters take either kind
 * of battle and bind to its observables once, in Initialize. The result panel stands apart from
 * them: it is filled by a single call to ViewResult when the outcome is known, and compares the
 * two sides row by row.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum;

/// <summary>The opponent's name and the clock, and in a duel the counters of both sides.</summary>
public sealed class ColosseumBattleInfoPresenter : SolvanePresenterBase<IColosseumBattleField>
{
    [Stored]
    public TextElement OpponentNameText { get; set; } = null!;

    [Stored]
    public TextElement TimeText { get; set; } = null!;

    [Stored]
    public UIElement ScorePanel { get; set; } = null!;

    [Stored]
    public TextElement MySideRemainResurrectCount { get; set; } = null!;

    [Stored]
    public TextElement MySideTotalKillCount { get; set; } = null!;

    [Stored]
    public TextElement EnemySideRemainResurrectCount { get; set; } = null!;

    [Stored]
    public TextElement EnemySideTotalKillCount { get; set; } = null!;

    public override void Initialize(IColosseumBattleField field, SceneSharedParameters sceneShared)
    {
        field.OpponentName.SubscribeToText(OpponentNameText).AddTo(LifetimeDisposables);
        // Two digits each, so 75 seconds left reads 01:15.
        field.RemainTime.Subscribe(left => TimeText.Text = $"{left.Minutes:00}:{left.Seconds:00}").AddTo(LifetimeDisposables);
        // Only a duel's field has the two sides to count for, so the panel is hidden in any other
        // battle and its texts stay unbound.
        ScorePanel.Show(field is ColosseumPlayerBattleField);
        if (field is ColosseumPlayerBattleField duel)
        {
            Bind(duel.MyColosseumSide.RemainResurrectCount, MySideRemainResurrectCount);
            Bind(duel.MyColosseumSide.TotalKillCount, MySideTotalKillCount);
            Bind(duel.EnemyColosseumSide.RemainResurrectCount, EnemySideRemainResurrectCount);
            Bind(duel.EnemyColosseumSide.TotalKillCount, EnemySideTotalKillCount);
        }
    }

    private void Bind(IObservable<int> count, TextElement text) => count.Subscribe(value => text.Text = $"{value}").AddTo(LifetimeDisposables);
}

/// <summary>The button bears the user's name.</summary>
public sealed class ColosseumBattleMenuPresenter : BattleMenuPresenterBase<IColosseumBattleField>
{
    /// <summary>
    /// Kept for Back, which gets no argument.
    /// </summary>
    private IColosseumBattleField battle = null!;

    [Stored]
    private TextElement _menuButtonText = null!;

    public override void Initialize(IColosseumBattleField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        Initialize(field.BattleVisual.Field, field.Exit, sceneShared);
        // The name is read whenever the menu opens or closes; a change of MyName in between isn't
        // followed.
        IsOpen.Select(isShown => isShown ? "選單" : field.MyName.Value).SubscribeToText(_menuButtonText).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Closes one layer at a time. With the operation panel open, the first step back closes only
    /// that, and the next one toggles the menu.
    /// </summary>
    protected override void Back()
    {
        if (battle.BattleVisual.ShowCommandPanelOverlay.Value)
        {
            battle.BattleVisual.UpdateOperationPanelVisiblity(false);
        }
        else
        {
            Toggle();
        }
    }
}

/// <summary>Explains a duel that ended with the time, or with the opponent's giving up.</summary>
public sealed class ColosseumResultPanelPresenter : TalmetBehaviour
{
    /// <summary>
    /// Added to the size that the text has already, so a row should be decided only once.
    /// </summary>
    private const int Emphasis = 2;

    private static readonly Color loserRed = new Color32(255, 46, 46, 255);
    private static readonly Color winnerGreen = new Color32(0, 255, 0, 255);

    [Stored]
    public UIElement OwnPanel { get; set; } = null!;

    [Stored]
    public UIElement RetireResultPanel { get; set; } = null!;

    [Stored]
    public EnlargeAnimation PanelEnterAnimation { get; set; } = null!;

    [Stored]
    public UIElement KillCountPanel { get; set; } = null!;

    [Stored]
    public TextElement OwnKillCountText { get; set; } = null!;

    [Stored]
    public TextElement EnemyKillCountText { get; set; } = null!;

    [Stored]
    public UIElement AliveMemberCountPanel { get; set; } = null!;

    [Stored]
    public TextElement OwnAliveMemberCountText { get; set; } = null!;

    [Stored]
    public TextElement EnemyAliveMemberCountText { get; set; } = null!;

    [Stored]
    public UIElement TotalHpPanel { get; set; } = null!;

    [Stored]
    public TextElement OwnTotalHpText { get; set; } = null!;

    [Stored]
    public TextElement EnemyTotalHpText { get; set; } = null!;

    public void ViewResult(ColosseumPlayerBattleIrregularResultResponse response)
    {
        var uid = ApplicationContext.Current.Uid;
        // The one who gave up gets no explanation.
        if (response.RetireUid == uid)
        {
            return;
        }

        // The user's own retirement has returned above, so a RetireUid that is left belongs to the
        // opponent.
        RetireResultPanel.Show(response.RetireUid is not null);
        // Figures are compared only after a timeout, and only if both sides have an entry.
        // Otherwise no row is opened, though the panel itself still comes.
        if (response.RetireUid is null && response.TimeoutResultByUid.TryGetValue(uid, out var own) && response.TimeoutResultByUid.Values.FirstOrDefault(side => side != own) is { } other)
        {
            // The order is the order of the tie-breaks, and || stops at the first row that
            // differs. With kills 3 to 3 and 2 members alive against 1, the first two rows are
            // shown and the total HP isn't touched. If everything is equal, all three rows are
            // shown and none is coloured.
            _ = Decides(KillCountPanel, (OwnKillCountText, own.KillCount), (EnemyKillCountText, other.KillCount))
                || Decides(AliveMemberCountPanel, (OwnAliveMemberCountText, own.AliveMemberCount), (EnemyAliveMemberCountText, other.AliveMemberCount))
                || Decides(TotalHpPanel, (OwnTotalHpText, own.TotalHp), (EnemyTotalHpText, other.TotalHp));
        }

        Observable.Timer(1).Do(_ => OwnPanel.Show(true)).SelectMany(_ => PanelEnterAnimation.Play(OwnPanel)).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Shows a row, and tells whether its sides differ.</summary>
    private static bool Decides(UIElement row, (TextElement Text, int Count) own, (TextElement Text, int Count) other)
    {
        row.Show(true);
        (own.Text.Text, other.Text.Text) = ($"{own.Count}", $"{other.Count}");
        if (own.Count != other.Count)
        {
            // The higher count wins: at 5 to 3, the 5 turns green and grows by Emphasis, and the 3
            // turns red at its old size. Equal counts keep their looks.
            var (winner, loser) = own.Count > other.Count ? (own.Text.Source!, other.Text.Source!) : (other.Text.Source!, own.Text.Source!);
            (winner.Color, winner.FontSize, loser.Color) = (winnerGreen, winner.FontSize + Emphasis, loserRed);
        }

        return own.Count != other.Count;
    }
}
