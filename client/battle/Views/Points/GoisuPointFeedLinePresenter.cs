/*
 * Queues good plays and hands them to a small set of reused lines. Push only stores an entry;
 * OnUpdate passes it to a free line through Emit, which also adds its points to the sum and starts
 * the badge over the user's member. Until Initialize has supplied the field, entries simply wait.
 */
using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The ticker of good plays: one line after the other slides through, beside the sum of their points.</summary>
public sealed class GoisuPointFeedLinePresenter : TalmetBehaviour, IGoisuPointFeedLine
{
    private const float FadeSeconds = 0.18f;

    private readonly Queue<GoisuPointFeedLineItemPresenterArgs> reserves = new();
    private IBattleFieldPresenter? fieldPresenter;
    private uint pointSum;

    [Stored]
    private CanvasGroup _feedLineBase = null!;

    [Stored]
    private CanvasGroup _pointBase = null!;

    [Stored]
    private Text _pointText = null!;

    /// <summary>The line fades while it has nothing to tell.</summary>
    [Stored]
    private bool IsFeedLineHidable { get; set; }

    /// <summary>The sum fades with it.</summary>
    [Stored]
    private bool IsPointAlphaSyncFeedLine { get; set; }

    /// <summary>At least two, since one slides in while the other leaves.</summary>
    [Stored]
    private GoisuPointFeedLineItemPresenter[] _feedLines = [];

    public void Initialize(IBattleFieldPresenter fieldPresenter)
    {
        this.fieldPresenter = fieldPresenter;
        _feedLineBase.Alpha = IsFeedLineHidable ? 0 : 1;
        // Shows a sum that was set before Initialize, or 0.
        UpdateGoisuPointSum(pointSum);
        (fieldPresenter.Model as IGoisuPointField)?.DerivedGoisuP.DistinctUntilChanged().Subscribe(UpdateGoisuPointSum).AddTo(LifetimeDisposables);
    }

    public void Push(GoisuPointFeedLineItemPresenterArgs feedArgs) => reserves.Enqueue(feedArgs);

    /// <summary>
    /// Replaces the sum and does not add to it; the assignment inside the call also stores it for
    /// Emit.
    /// </summary>
    public void UpdateGoisuPointSum(uint value) => _pointText.text = Term.Battle.BattleFeedSumFormat.GetTermFormat(pointSum = value);

    public void SetPointAlphaSyncFeedLine(bool enable) => IsPointAlphaSyncFeedLine = enable;

    protected override void OnUpdate()
    {
        if (fieldPresenter is null)
        {
            return;
        }

        // At most one entry per frame. None may be held, which spaces entries about 1.05 s apart,
        // and one line must have finished its run.
        if (reserves.Count > 0 && !Array.Exists(_feedLines, static line => line.IsHeld) && Array.Find(_feedLines, static line => !line.IsRunning) is { } free)
        {
            Emit(free, reserves.Dequeue());
        }

        var isShown = !IsFeedLineHidable || Array.Exists(_feedLines, static line => line.IsRunning);
        // A running line brings the alpha back to 1 at once; only the way out is gradual.
        _feedLineBase.Alpha = isShown ? 1 : _feedLineBase.Alpha - (Time.DeltaTime / FadeSeconds);
        _pointBase.Alpha = IsPointAlphaSyncFeedLine ? _feedLineBase.Alpha : 1;
    }

    private void Emit(GoisuPointFeedLineItemPresenter line, GoisuPointFeedLineItemPresenterArgs entry)
    {
        line.Reset(entry);
        if (entry.CurrentPlayer is { } player)
        {
            // Plays of other members carry no CurrentPlayer and get no badge. A member that is not
            // found is passed over.
            fieldPresenter!.Find(player.CurrentMemberId)?.CreateBattleFeedEffect(entry.Grade, entry.Point);
        }

        UpdateGoisuPointSum(pointSum + entry.Point);
    }
}
