/*
 * Checks a presenter that puts off changes to its rows until it is next enabled. UseDeferredReset
 * is set only after Initialize, so a and b are shown at once, while later refills and additions
 * wait. Refill clears and refills the models, SwitchOffAndOn disables and enables the component to
 * let a waiting refill through, and Shown reads the names of the rows in the panel.
 */
using Foundation.Tests.Layout;
using Solvane.Quorin.Core.Presenter;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Triggers;

namespace Foundation.Tests.Presenters;

public sealed class DeferredCollectionPresenterTests : LayoutTest
{
    private readonly SceneObject template = new("row", typeof(RectTransform), typeof(Content));
    private readonly ReactiveCollection<string> models = ["a", "b"];
    private readonly List presenter;

    public DeferredCollectionPresenterTests()
    {
        var panel = Add<StackPanel>(Root);
        presenter = panel.SceneObject.AddComponent<List>();
        (presenter.Rows, presenter.Template) = (panel, template);
        presenter.Initialize(models, new(new ReactiveProperty<bool>(true), new TriggerBroker()));
        presenter.UseDeferredReset = true;
    }

    [Fact]
    public void A_refill_is_shown_when_the_list_is_next_switched_on()
    {
        Refill("x", "y", "z");
        Assert.Equal("a b", presenter.Shown);
        SwitchOffAndOn();
        Assert.Equal("x y z", presenter.Shown);

        // Clearing without adding counts as a refill too, and leaves no rows after the next
        // switch.
        models.Clear();
        SwitchOffAndOn();
        Assert.Equal("", presenter.Shown);
    }

    [Fact]
    public void A_row_added_alone_waits_for_the_next_refill()
    {
        // Without a Clear before it, an addition leaves no refill waiting, so switching alone does
        // not bring c up.
        models.Add("c");
        SwitchOffAndOn();
        Assert.Equal("a b", presenter.Shown);
        // The spread copies the items into an array first; Refill clears the list they come from.
        Refill([.. models]);
        SwitchOffAndOn();
        Assert.Equal("a b c", presenter.Shown);
    }

    [Fact]
    public void A_row_that_was_put_off_can_go_again()
    {
        models.Add("c");
        // The model c has no row yet, so removing index 2 must not look for one in the panel.
        // Removing index 0 then takes effect at once and leaves b.
        models.RemoveAt(2);
        models.RemoveAt(0);
        Assert.Equal("b", presenter.Shown);
    }

    private void Refill(params string[] items)
    {
        models.Clear();
        Array.ForEach(items, models.Add);
    }

    private void SwitchOffAndOn()
    {
        presenter.enabled = false;
        presenter.enabled = true;
    }

    private sealed class List : SolvaneDeferredCollectionPresenter<string>
    {
        public StackPanel Rows { get; set; } = null!;

        public SceneObject Template { get; set; } = null!;

        public string Shown => string.Join(' ', Rows.Transform.Children.Select(child => child.Name));

        protected override PanelBase Panel => Rows;

        protected override SceneObject SelectTemplate(string item) => Template;

        protected override void OnAfterItemAdd(SceneObject presenter, string model, int index) => presenter.Name = model;
    }
}
