/*
 * Makes random changes to a tree of objects, most of them from within the objects' own callbacks,
 * and checks after each frame that tree, flags and callbacks agree. The test calls Meddle, which
 * adds an object and makes one random change; the Meddlers that hear of it call Meddle again
 * through Told, up to a fixed depth. A Meddler that is told something out of turn throws, the
 * engine logs it, and the test demands an empty log at the end.
 */
namespace Engine.Tests;

/// <summary>Objects that change the tree around them whenever they are told something.</summary>
public sealed class TreeTests : IDisposable
{
    /// <summary>
    /// Limits the living only; the list also keeps the destroyed, which later changes may pick
    /// again.
    /// </summary>
    private const int MostObjects = 60;
    private const int MostNested = 4;

    private readonly SceneObject root = new("root");
    private readonly List<SceneObject> items = [];
    private Random random = new();
    private int nested;

    private IEnumerable<SceneObject> Living => items.Where(static item => item.IsAlive);

    public void Dispose()
    {
        // Meddle returns at once at this depth, so the callbacks of the clean-up can't add or move
        // anything.
        nested = MostNested;
        items.ForEach(EngineObject.DestroyImmediate);
        EngineObject.DestroyImmediate(root);
    }

    [Fact]
    public void Whatever_objects_do_to_each_other_all_hear_what_concerns_them()
    {
        using var errors = new LoggedTexts();
        for (var seed = 0; seed < 100; seed++)
        {
            // The seed makes the choices repeatable. Objects stay from one seed to the next,
            // however, so a failure comes back only when the run starts again from the first seed.
            random = new(seed);
            for (var frame = 0; frame < 50; frame++)
            {
                Meddle();
                Loop.Step(0.02f);
                Assert.All(Living, AssertInPlace);
                Assert.All(SceneManager.ActiveScene.Roots, static item => Assert.True(item.IsAlive));
            }
        }

        Assert.Empty(errors);
    }

    private static void AssertInPlace(SceneObject item)
    {
        var siblings = item.Parent is { } parent ? parent.Transform.Children.Select(static child => child.SceneObject) : item.Scene!.Roots;
        // The object must be listed exactly once where it belongs: among its parent's children or,
        // without a parent, among the roots of the scene.
        Assert.Single(siblings, sibling => ReferenceEquals(sibling, item));
        Assert.Equal(item.ActiveSelf && item.Parent is not { ActiveInHierarchy: false }, item.ActiveInHierarchy);
        // IsOn is built from callbacks alone, so a lost or doubled OnEnabled or OnDisabled shows
        // up here.
        Assert.All(item.GetComponents<Meddler>(), static meddler => Assert.Equal(meddler.IsActiveAndEnabled, meddler.IsOn));
    }

    private void Meddle()
    {
        // Half of the calls do nothing, which thins out the chains of changes.
        if (nested >= MostNested || random.Next(2) == 0)
        {
            return;
        }

        nested++;
        if (Living.Count() < MostObjects)
        {
            var added = new SceneObject($"{items.Count}");
            items.Add(added);
            // While the object is inactive, its components don't wake. Both thus have their Told
            // before the first callback, which comes with SetActive(true) and may already lead
            // back here.
            added.SetActive(false);
            added.AddComponent<Meddler>().Told = Meddle;
            added.AddComponent<Meddler>().Told = Meddle;
            added.SetActive(true);
        }

        // Both may be the same object, and either may be destroyed already; such calls belong to
        // the test and must do no harm.
        var (item, other) = (items[random.Next(items.Count)], items[random.Next(items.Count)]);
        switch (random.Next(7))
        {
            case 0:
                EngineObject.Destroy(item);
                break;
            case 1:
                EngineObject.DestroyImmediate(item);
                break;
            case 2:
                // Takes one of the two components, so an object can live on with one or none.
                EngineObject.DestroyImmediate(item.GetComponent<Meddler>());
                break;
            case 3:
                item.SetActive(!item.ActiveSelf);
                break;
            case 4:
                item.GetComponent<Meddler>()?.enabled = random.Next(2) == 0;
                break;
            case 5:
                item.Transform.SiblingIndex = random.Next(5);
                break;
            // SetParent throws if an object would end up below itself, so such a pair is passed
            // over.
            case 6 when !other.Transform.IsChildOf(item.Transform):
                item.Transform.SetParent(random.Next(4) == 0 ? root.Transform : other.Transform);
                break;
        }

        nested--;
    }

    /// <summary>Throws if it is told something at a wrong time, which is logged.</summary>
    private sealed class Meddler : ScriptComponent
    {
        /// <summary>
        /// These three flags are only ever set, while IsOn goes back and forth between OnEnabled
        /// and OnDisabled.
        /// </summary>
        private bool isAwake;
        private bool isStarted;
        private bool isGone;

        public Action? Told { get; set; }

        public bool IsOn { get; private set; }

        protected override void OnAwake()
        {
            Expect(!isAwake && !isGone);
            // The flag is set before Told runs, here and below, because Told can change this very
            // component and bring its next callback before this one returns.
            isAwake = true;
            Told?.Invoke();
        }

        protected override void OnEnabled()
        {
            Expect(isAwake && !IsOn && !isGone);
            IsOn = true;
            Told?.Invoke();
        }

        protected override void OnStart()
        {
            Expect(IsOn && !isStarted);
            isStarted = true;
            Told?.Invoke();
        }

        protected override void OnUpdate()
        {
            Expect(IsOn && isStarted);
            Told?.Invoke();
        }

        protected override void OnDisabled()
        {
            Expect(IsOn && !isGone);
            IsOn = false;
            Told?.Invoke();
        }

        protected override void OnDestroyed()
        {
            // OnAwake isn't required, since an object may end without having woken, but a
            // component that was on must have heard OnDisabled first.
            Expect(!IsOn && !isGone);
            isGone = true;
            Told?.Invoke();
        }

        protected override void OnParentChanged() => Told?.Invoke();

        protected override void OnChildrenChanged() => Told?.Invoke();

        private static void Expect(bool isRightTime)
        {
            if (!isRightTime)
            {
                throw new InvalidOperationException("Too early, too late or twice.");
            }
        }
    }
}
