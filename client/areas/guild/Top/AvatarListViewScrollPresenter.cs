/*
 * Shows members as a sliding row of a few reused avatar views. Build takes in the member list,
 * MoveTo sets the goal in CurrentIndex, and OnUpdate lets position run after it while Place lays
 * out the views. CurrentIndex counts on without wrapping; it is reduced to a member or a view
 * where one is looked up.
 */
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Members in a ring, the latest visitor first. The row moves on every few seconds, and the one in the middle is large and bright.</summary>
public sealed class AvatarListViewScrollPresenter : SolvanePresenterBase<IObservable<GuildUserResponse[]>>
{
    private const float Interval = 5;
    private const float SlideDuration = 0.5f;
    private const float Middle = 159;
    private const float StepSize = 88;
    private const float CenterSize = 164;
    private const float SideSize = 132;

    private readonly ReactiveProperty<UserResponse?> currentUser = new();
    private UserResponse[] users = [];
    /// <summary>
    /// Where the row stands now, in steps. It differs from CurrentIndex while sliding.
    /// </summary>
    private float position;
    /// <summary>
    /// Seconds stood still since the last move. MoveTo resets it, so a tap on an arrow also starts
    /// the full wait again.
    /// </summary>
    private float rest;

    /// <summary>An odd number. The outer two are unseen and get dressed there.</summary>
    [Stored]
    public AvatarView[] Avatars { get; set; } = [];

    [Stored]
    public Button Previous { get; set; } = null!;

    [Stored]
    public Button Next { get; set; } = null!;

    /// <summary>How often the row has moved on.</summary>
    public int CurrentIndex { get; private set; }

    public IReadOnlyReactiveProperty<UserResponse?> CurrentUser => currentUser;

    public override void Initialize(IObservable<GuildUserResponse[]> members, SceneSharedParameters sceneShared)
    {
        // Empty lists are passed over: the last members stay, and the remainders by users.Length
        // never divide by zero.
        members.Where(static list => list.Length > 0).Subscribe(Build).AddTo(LifetimeDisposables);
        Next.OnClickAsObservable().Subscribe(_ => MoveTo(CurrentIndex + 1)).AddTo(LifetimeDisposables);
        Previous.OnClickAsObservable().Subscribe(_ => MoveTo(CurrentIndex - 1)).AddTo(LifetimeDisposables);
    }

    protected override void OnUpdate()
    {
        if (position != CurrentIndex)
        {
            var step = Time.DeltaTime / SlideDuration;
            // Clamping the goal into one step around position moves towards it from either side
            // and lands on it exactly, so the comparison above ends the slide. A frame of 0.05
            // seconds moves a tenth of a step.
            position = Math.Clamp(CurrentIndex, position - step, position + step);
            Place();
            ShowArrows();
        }
        else if (users.Length > 1 && (rest += Time.DeltaTime) >= Interval)
        {
            MoveTo(CurrentIndex + 1);
        }
    }

    /// <summary>
    /// The remainder of a negative number is negative in C#, hence the second round: -1 of 5 gives
    /// -1, then 4, which is the last place.
    /// </summary>
    private static int Wrap(int number, int count) => ((number % count) + count) % count;

    /// <summary>The row begins anew only if somebody has come or gone.</summary>
    private void Build(GuildUserResponse[] members)
    {
        var latest = members.ToDictionary(static member => member.Uid, static member => member.UserModel);
        if (latest.Count == users.Length && Array.TrueForAll(users, user => latest.ContainsKey(user.Uid)))
        {
            // Keeps the order and the place in the row and exchanges the models, so a new login
            // date doesn't make the row jump.
            users = Array.ConvertAll(users, user => latest[user.Uid]);
            currentUser.Value = users[CurrentIndex % users.Length];
        }
        else
        {
            users = [.. latest.Values.OrderByDescending(static user => user.LastLoginDate)];
            // Must come before MoveTo, whose ShowArrows enables the arrows when position equals
            // the goal.
            position = 0;
            MoveTo(0);
        }

        Place();
    }

    private void MoveTo(int index)
    {
        (CurrentIndex, rest, currentUser.Value) = (index, 0, users[index % users.Length]);
        ShowArrows();
    }

    /// <summary>They rest while the row moves. The latest visitor comes back only by moving on.</summary>
    private void ShowArrows()
    {
        Next.Interactable = users.Length > 1 && position == CurrentIndex;
        Previous.Interactable = Next.Interactable && CurrentIndex > 0;
    }

    private void Place()
    {
        // With five avatars and position 2, this is 0 and the loop covers 0 to 4, with 2 in the
        // middle.
        var first = (int)MathF.Round(position) - (Avatars.Length / 2);
        for (var number = first; number < first + Avatars.Length; number++)
        {
            // A number keeps its view for as long as it is in the row. When the range goes from 0
            // to 4 on to 1 to 5, number 5 takes over view 0, and the other views keep their
            // member.
            var (view, user, distance) = (Avatars[Wrap(number, Avatars.Length)], users[Wrap(number, users.Length)], MathF.Abs(number - position));
            var (element, shift, light) = (view.GetComponent<UIElement>()!, StepSize * (number - position), 1 - (0.3f * distance));
            // A lone member would otherwise fill every view, so the places beside number 0 stay
            // empty.
            view.ShowUser(users.Length > 1 || number == 0 ? user : null);
            // Opaque up to a distance of 1 and invisible from 1.5 on, which hides a view before it
            // changes its member.
            view.Tint = new(light, light, light, Math.Clamp(3 - (2 * distance), 0, 1));
            var size = float.Lerp(CenterSize, SideSize, Math.Min(distance, 1));
            element.Width.Value = element.Height.Value = Length.FromAbsolute(size);
            // Centres the view on its place and keeps it inside the row. One step to the right
            // gives 159 + 88 - 66 = 181; two steps would give 269 and are held at 318 - 132 = 186.
            element.Margin.Value = new(Math.Clamp(Middle + shift - (size / 2), 0, (2 * Middle) - size), 0, 0, 0);
        }
    }
}
