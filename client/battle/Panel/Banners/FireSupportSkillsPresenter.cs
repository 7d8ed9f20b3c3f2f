/*
 * Shows one batch of labels whose places and fading are worked out anew in each update from the
 * time since StartTime. Initialize reads Group and StartTime of the other batches under the same
 * parent to find its own, so the parent has to be set before it is called. It then takes the
 * labels from the factory, one for each skill. When the shared fade is over, OnUpdate gives the
 * labels back to their pool and raises AllFinished.
 */
using Solvane.Quorin.Features.Cache;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <param name="Color">Of the label's outline.</param>
public sealed record FireSupportSkillsPresenterArgItemArg(string Name, Color Color);

public sealed record FireSupportSkillsPresenterArgs(
    IReadOnlyList<FireSupportSkillsPresenterArgItemArg> Skills, Func<IObservable<PooledObject<FireSupportSkillItemPresenter>>> ItemFactory);

/// <summary>The support skills that have fired together. Their labels slide in one after the other, push those before them up, and fade as one.</summary>
public sealed class FireSupportSkillsPresenter : TalmetBehaviour
{
    /// <summary>So many batches of a member have places of their own.</summary>
    public const int MaxDisplayGroupCount = 4;

    public const float GroupTimeLag = 0.2f;
    public const float GroupSetTimeLag = 0.4f;

    private const float ItemLag = 0.18f;
    private const float SlideSeconds = 0.2f;
    private const float FadeInSeconds = 0.1f;
    private const float StaySeconds = 0.6f;
    private const float FadeOutSeconds = 0.35f;
    private const float LineHeight = 22;

    /// <summary>All labels but the last few leave early.</summary>
    private const int StayingItems = 3;

    private const float ShortStaySeconds = 0.5f;
    private const float ShortFadeSeconds = 0.15f;

    private static readonly Vector2 groupStep = new(16, -13);
    /// <summary>
    /// A label comes from 70 to the right, reaches its row halfway through the slide and ends 20
    /// higher.
    /// </summary>
    private static readonly Vector2[] track = [new(70, 0), Vector2.Zero, new(0, 20)];

    private readonly List<PooledObject<FireSupportSkillItemPresenter>> items = [];
    private readonly Subject<Unit> allFinished = new();

    public IObservable<Unit> AllFinished => allFinished;

    /// <summary>The lowest number that no other batch of the member has.</summary>
    public int Group { get; private set; }

    /// <summary>When the first label comes.</summary>
    public double StartTime { get; private set; }

    /// <param name="t">From 0 to 1.</param>
    public static Vector2 PointOnTrack(ReadOnlySpan<Vector2> points, float t)
    {
        // With three points, 0.25 gives a way of 0.5, the middle of the first leg. At 1 the leg is
        // held at the last one, so the result is the last point. At least two points are needed.
        var way = (points.Length - 1) * Math.Clamp(t, 0, 1);
        var leg = Math.Min((int)way, points.Length - 2);
        return Vector2.Lerp(points[leg], points[leg + 1], way - leg);
    }

    public void Initialize(FireSupportSkillsPresenterArgs args)
    {
        var others = Transform.Parent!.GetComponentsInChildren<FireSupportSkillsPresenter>().Where(other => other != this).ToList();
        // If the others have 0 and 2, this one gets 1. One more number than there are others is
        // tried, so one is always free.
        Group = Enumerable.Range(0, others.Count + 1).First(group => others.TrueForAll(other => other.Group != group));
        // A batch starts at least 0.2 seconds after every other one. Groups 4, 8 and so on share
        // the place of group 0 and wait 0.4 seconds more.
        StartTime = others.Select(static other => other.StartTime + GroupTimeLag).Append(Time.Now).Max()
            + (Group > 0 && Group % MaxDisplayGroupCount == 0 ? GroupSetTimeLag : 0);
        // Concat asks for a label only when the one before has arrived, so items keeps the order
        // of the skills. The layer is set once all are children.
        args.Skills.Select(skill => Observable.Defer(args.ItemFactory).Do(item =>
        {
            item.Value.Transform.SetParent(Transform, false);
            item.Value.Initialize(skill);
            items.Add(item);
        })).Concat().Subscribe(static _ => { }, () => QuorinUtility.SetLayer(Transform.Parent!.SceneObject, SceneObject, true)).AddTo(ActiveTimeDisposables);
    }

    protected override void OnUpdate()
    {
        var seconds = (float)(Time.Now - StartTime);
        // With three labels the last comes at 0.36 seconds, the fade begins at 0.96 and ends at
        // 1.31. Values above 1 are cut off in Place.
        var shared = 1 - ((seconds - ((items.Count - 1) * ItemLag) - StaySeconds) / FadeOutSeconds);
        var (corner, top) = (groupStep * (Group % MaxDisplayGroupCount), float.MinValue);
        // This runs from the newest label to the oldest, because each one sets the lowest height
        // for those before it.
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var age = seconds - (i * ItemLag);
            var place = corner + PointOnTrack(track, age / SlideSeconds);
            // Of five labels the first two begin to fade 0.5 seconds after they came and are gone
            // at 0.65.
            var early = i < items.Count - StayingItems ? 1 - ((age - ShortStaySeconds) / ShortFadeSeconds) : 1;
            place.Y = Math.Max(place.Y, top);
            items[i].Value.Place(place, Math.Min(Math.Min(age / FadeInSeconds, early), shared));
            // A label pushes the older ones up only from the middle of its slide, when it has
            // reached its row.
            top = age >= SlideSeconds / 2 ? place.Y + LineHeight : top;
        }

        // The count check keeps a batch from finishing before it has labels, and from finishing
        // again after they are cleared.
        if (shared <= 0 && items.Count > 0)
        {
            items.ForEach(static item => item.ReturnToPool());
            items.Clear();
            allFinished.OnNext(Unit.Default);
        }
    }
}

/// <summary>The name of a support skill that has fired.</summary>
public sealed class FireSupportSkillItemPresenter : TalmetBehaviour
{
    [Stored]
    private Text _text = null!;

    public void Initialize(FireSupportSkillsPresenterArgItemArg skill)
    {
        (_text.text, _text.OutlineColor) = (skill.Name, skill.Color);
        // A label from the pool may still have its last place and alpha, so it stays unseen until
        // OnUpdate places it.
        Place(Vector2.Zero, 0);
        SceneObject.SetActive(true);
    }

    public void Place(Vector2 position, float alpha) => (_text.RectTransform.AnchoredPosition, _text.CanvasRenderer!.Alpha) = (position, Math.Clamp(alpha, 0, 1));
}
