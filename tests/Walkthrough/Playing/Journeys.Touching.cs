using Solvane.Quorin.Areas.Camp.Scenes;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Game time in which a screen answers a touch, and after which another is no longer the other half of a double-click.</summary>
    private const float Moment = 0.35f;

    /// <summary>Game time that a player waits for something to come within reach.</summary>
    private const float Patience = 5;

    /// <summary>Taps what has this name ("ok", "row/icon") or shows exactly this caption, and scrolls to it if need be.</summary>
    /// <param name="index">Which of several, in the order of reading.</param>
    protected static void Tap(string what, int index = 0) => Tap(PointOf(what, index));

    protected static void Tap(Component part) => Tap(PointOf(part.SceneObject));

    /// <param name="point">In pixels from the lower left.</param>
    protected static void Tap(Vector2 point)
    {
        Input.Tap(point);
        Wait(Moment);
    }

    /// <summary>Taps as they do who double-click everything.</summary>
    protected static void TapTwice(string what) => TapTwice(PointOf(what, 0));

    protected static void TapTwice(Vector2 point)
    {
        Input.Tap(point);
        Wait(Moment / 2);
        Tap(point);
    }

    protected static void TapAnywhere() => Tap(Screen.Size / 2);

    /// <summary>Taps "home", "cardJob", "town", "chat", "guild" or "menu".</summary>
    protected static void TapFooter(string name) => Tap(FindFooterButton(name));

    protected static void HoldFooter(string name) => Hold(FindFooterButton(name));

    protected static void Hold(string what, int index = 0, float seconds = 1.2f) => Hold(PointOf(what, index), seconds);

    protected static void Hold(Component part, float seconds = 1.2f) => Hold(PointOf(part.SceneObject), seconds);

    protected static void Hold(Vector2 point, float seconds)
    {
        Input.Press(point);
        Wait(seconds);
        Input.Release(point);
        Wait(Moment);
    }

    /// <summary>Flicks over a part of the screen.</summary>
    /// <param name="way">In pixels; less than 0 to the left.</param>
    protected static void Swipe(Component part, float way)
    {
        Finger.Swipe(part, way);
        Wait(Moment);
    }

    protected static void Drag(Vector2 from, Vector2 to, int frames = 8)
    {
        Input.Drag(from, to, frames);
        Wait(((float)frames / Loop.TargetFrameRate) + Moment);
    }

    protected static Vector2 MiddleOf(Component part) => Places.Of(part.SceneObject).Center;

    /// <summary>Taps a field, replaces its text and ends the input.</summary>
    protected static void Type(string field, string text) => Type(Find(field)[0].GetComponentInChildren<InputField>() ?? Find(field)[0].GetComponentInParent<InputField>()!, text);

    protected static void Type(InputField field, string text)
    {
        Tap(field);
        Input.Strike(Key.A, KeyModifiers.Control);
        Input.Strike(Key.Backspace);
        Input.Type(text);
        Wait(Moment);
        EventSystem.Current!.Select(null);
        Wait(Moment);
    }

    /// <summary>Strikes the back key.</summary>
    protected static void Escape()
    {
        Diary.Note("escape");
        Input.Strike(Key.Escape);
        Wait(Moment);
    }

    /// <summary>From now on, keeps what the game would open in a browser or mail program.</summary>
    protected static List<Uri> SeeOutside()
    {
        var opened = new List<Uri>();
        Application.AddressViewer = address =>
        {
            Diary.Note($"opens {address.AbsoluteUri}");
            opened.Add(address);
            return true;
        };
        return opened;
    }

    /// <summary>Whether <see cref="Tap(string, int)"/> would find something right now.</summary>
    protected static bool Offers(string what) => Find(what).Count > 0;

    /// <summary>Agrees to the popups that come one after the other, each known by some of its words.</summary>
    protected static void Agree(params string[] popups)
    {
        foreach (var words in popups)
        {
            Read(words);
            Reach("OkCancelPopUp");
            Tap("ok");
            Until(() => !Shows(words));
        }
    }

    private static Vector2 PointOf(string what, int index)
    {
        Diary.Note($"touch {what}");
        if (!Engine.Player.Play(() => Find(what).Count > index, Patience))
        {
            var covered = Named(what).FirstOrDefault() is { } hidden ? $" {Obstacle(hidden)}." : "";
            var offers = SceneManager.FindAll<Selectable>().Where(static control => Places.Reach(control.SceneObject) is not null).Select(static control => Places.NameOf(control.SceneObject));
            throw new InvalidOperationException($"{Eyes.Describe()} offers no '{what}'{(index > 0 ? $" number {index}" : "")}.{covered} Within reach: {string.Join(", ", offers.Distinct())}.");
        }

        return PointOf(Find(what)[index]);
    }

    private static Vector2 PointOf(SceneObject item)
    {
        if (Places.Reach(item) is null)
        {
            ScrollTo(item);
        }

        // A player sees that a button is off, and waits a little.
        Vector2? point = null;
        var control = item.GetComponentInParent<Selectable>();
        Engine.Player.Play(() => (point = Places.Reach(item)) is not null && control?.IsInteractable() != false, Patience);
        return point ?? throw new InvalidOperationException($"{Obstacle(item)}.");
    }

    private static string Obstacle(SceneObject item) =>
        $"No tap reaches {Places.Describe(item)}; there is {(Places.HitAt(Places.Of(item).Center) is { } hit ? Places.Describe(hit) : "nothing")}";

    /// <summary>What matches and lies within reach, or in a list that does. The scene on top comes first.</summary>
    private static List<SceneObject> Find(string what)
    {
        var found = Named(what).Where(static item => Places.Reach(item) is not null || (ListAround(item) is { } list && IsOutOfView(item, list) && Places.Reach(list.SceneObject) is not null)).ToList();
        var onTop = found.FindAll(static item => item.Scene == Eyes.Scene?.SceneObject.Scene);
        found = onTop.Count > 0 ? onTop : found;
        var controls = found.FindAll(static item => item.GetComponent<Selectable>() is not null);
        return [.. InReadingOrder(controls.Count > 0 ? controls : found, static item => item)];
    }

    private static IEnumerable<SceneObject> Named(string what)
    {
        var names = what.Split('/');
        var named = SceneManager.Scenes.SelectMany(static scene => scene.Roots).Where(static root => root.ActiveInHierarchy).SelectMany(static root => root.DescendantsAndSelf())
            .Where(item => item.ActiveInHierarchy && Places.NameOf(item) == names[^1] && names.All(Places.Lineage(item).Select(Places.NameOf).Contains));
        var captioned = ShownTexts().Where(text => Proofreader.WordsOf(text).ReplaceLineEndings("") == what)
            .Select(static text => text.GetComponentInParent<Selectable>()?.SceneObject ?? text.SceneObject);
        return named.Union(captioned);
    }

    private static Button FindFooterButton(string name) =>
        CampCommonScene.Instance!.Footer.GetComponentsInChildren<Button>().First(button => Places.NameOf(button.SceneObject) == name);

    private static ScrollRect? ListAround(SceneObject item) => item.Parent?.GetComponentInParent<ScrollRect>() is { Content: not null } list ? list : null;

    private static Rect ViewOf(ScrollRect list) => Places.Of((list.Viewport ?? list.Transform).SceneObject);

    private static bool IsOutOfView(SceneObject item, ScrollRect list) => !ViewOf(list).Contains(Places.Of(item).Center);

    private static void ScrollTo(SceneObject item)
    {
        if (ListAround(item) is not { } list)
        {
            return;
        }

        var hidden = Vector2.Max(Places.Of(list.Content!.SceneObject).Size - ViewOf(list).Size, Vector2.One);
        var way = (Places.Of(item).Center - ViewOf(list).Center) / hidden * new Vector2(list.Horizontal ? 1 : 0, list.Vertical ? 1 : 0);
        list.StopMovement();
        list.NormalizedPosition = Vector2.Clamp(list.NormalizedPosition + way, Vector2.Zero, Vector2.One);
        Wait(Moment);
    }
}
