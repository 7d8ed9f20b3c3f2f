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
        field.RemainTime.Subscribe(left => TimeText.Text = $"{left.Minutes:00}:{left.Seconds:00}").AddTo(LifetimeDisposables);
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
    private IColosseumBattleField battle = null!;

    [Stored]
    private TextElement _menuButtonText = null!;

    public override void Initialize(IColosseumBattleField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        Initialize(field.BattleVisual.Field, field.Exit, sceneShared);
        IsOpen.Select(isShown => isShown ? "Menu" : field.MyName.Value).SubscribeToText(_menuButtonText).AddTo(LifetimeDisposables);
    }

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
    private const int Emphasis = 2;

    private static readonly Color loserRed = new Color32(255, 46, 46, 255);
    private static readonly Color winnerGreen = new Color32(0, 255, 0, 255);

    [Stored]
    public UIElement OwnPanel { get; set; } = null!;

    [Stored]
    public UIElement RetireResultPanel { get; set; } = null!;

    [Stored]
    public EnlargeAnimation PanelEnterAnimation { get; set; } = null!;

    /// <summary>Kills, those who stand, and HP: in the order in which they decide.</summary>
    [Stored]
    public UIElement[] Rows { get; set; } = [];

    [Stored]
    public TextElement[] OwnTexts { get; set; } = [];

    [Stored]
    public TextElement[] EnemyTexts { get; set; } = [];

    public void ViewResult(ColosseumPlayerBattleIrregularResultResponse response)
    {
        var uid = ApplicationContext.Current.Uid;
        if (response.RetireUid == uid)
        {
            return;
        }

        RetireResultPanel.Show(response.RetireUid is not null);
        if (response.RetireUid is null && response.TimeoutResultByUid.TryGetValue(uid, out var own) && response.TimeoutResultByUid.Values.FirstOrDefault(side => side != own) is { } other)
        {
            _ = Compare(0, own.KillCount, other.KillCount) || Compare(1, own.AliveMemberCount, other.AliveMemberCount) || Compare(2, own.TotalHp, other.TotalHp);
        }

        Observable.Timer(1).Do(_ => OwnPanel.Show(true)).SelectMany(_ => PanelEnterAnimation.Play(OwnPanel)).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Shows a row, and tells whether it decides.</summary>
    private bool Compare(int row, int own, int other)
    {
        Rows[row].Show(true);
        (OwnTexts[row].Text, EnemyTexts[row].Text) = ($"{own}", $"{other}");
        if (own != other)
        {
            var (winner, loser) = own > other ? (OwnTexts[row].Source!, EnemyTexts[row].Source!) : (EnemyTexts[row].Source!, OwnTexts[row].Source!);
            (winner.Color, winner.FontSize, loser.Color) = (winnerGreen, winner.FontSize + Emphasis, loserRed);
        }

        return own != other;
    }
}
