/*
 * Checks when a presenter reports being switched on or off and how long its subscriptions live.
 * Greeting is a bare presenter that opens the two protected collections of the base class to the
 * tests.
 */
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;

namespace Foundation.Tests.Presenters;

public sealed class PresenterTests : IDisposable
{
    private readonly SceneObject root = new("root");

    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Fact]
    public void A_presenter_tells_when_it_is_switched_on_and_off()
    {
        // Switched off before the presenter is added, so that the first value heard is the present
        // state, False.
        root.SetActive(false);
        var presenter = root.AddComponent<Greeting>();
        var heard = presenter.OnEnableChanged().Record();
        root.SetActive(true);
        root.SetActive(false);
        Assert.Equal("False True False", heard.ToString());
    }

    [Fact]
    public void Subscriptions_end_with_the_presenter_or_with_its_time_on_the_screen()
    {
        var presenter = root.AddComponent<Greeting>();
        var (brief, lasting, next) = (new BooleanDisposable(), new BooleanDisposable(), new BooleanDisposable());
        presenter.WhileActive.Add(brief);
        presenter.WhileAlive.Add(lasting);

        presenter.enabled = false;
        // Disabling disposes what the collection held but leaves it usable: a subscription added
        // afterwards stays alive, where a disposed collection would end it at once.
        presenter.WhileActive.Add(next);
        Assert.True(brief.IsDisposed);
        Assert.False(lasting.IsDisposed || next.IsDisposed);

        EngineObject.DestroyImmediate(presenter);
        Assert.True(lasting.IsDisposed);
        // Destroying the presenter also empties the collection, so it holds on to nothing.
        Assert.Empty(presenter.WhileAlive);
    }

    private sealed class Greeting : SolvanePresenterBase<string>
    {
        public CompositeDisposable WhileActive => ActiveTimeDisposables;

        public CompositeDisposable WhileAlive => LifetimeDisposables;

        public override void Initialize(string presenterArgument, SceneSharedParameters sceneShared)
        {
        }
    }
}
