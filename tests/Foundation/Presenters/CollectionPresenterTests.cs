/*
 * Checks that a collection presenter keeps the children of a panel in step with a list. The
 * constructor fills a panel with one leftover child, adds the nested List presenter and calls
 * Initialize, which needs Rows and Template set first because the overrides return them. Those
 * overrides name each row after its model and note the callbacks in Heard. The tests then compare
 * Shown, the child names in order, with the models, and Heard with the expected sequence.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests;

public sealed class CollectionPresenterTests : LayoutTest
{
    private readonly SceneObject template = new("row", typeof(RectTransform), typeof(Content));
    private readonly ReactiveCollection<string> models = ["a", "b", "c"];
    private readonly StackPanel panel;
    private readonly List presenter;

    public CollectionPresenterTests()
    {
        template.SetActive(false);
        panel = Add<StackPanel>(Root);
        // A leftover that Initialize has to clear away: the first test expects the three rows
        // alone.
        AddContent(panel, 1, 1);
        presenter = panel.SceneObject.AddComponent<List>();
        (presenter.Rows, presenter.Template) = (panel, template);
        presenter.Initialize(models, "shared");
    }

    [Fact]
    public void The_panel_shows_the_list_in_place_of_what_it_had()
    {
        Assert.Equal(("a b c", "shared"), (Shown, presenter.SceneShared));
        Assert.Equal(["reset", "add a 0", "add b 1", "add c 2"], presenter.Heard);
        Step();
        Assert.Equal(3, panel.InternalChildren.Length);
    }

    [Fact]
    public void Rows_follow_the_list_at_once()
    {
        // Drops the four callbacks of Initialize, so that only the changes below are compared.
        presenter.Heard.Clear();
        var first = panel.Transform.GetChild(0);
        models.RemoveAt(1);
        models.Insert(1, "x");
        Assert.Equal("a x c", Shown);
        models.Move(0, 2);
        Assert.Equal("x c a", Shown);
        // A move keeps the row's object and only changes its index; it is not built anew.
        Assert.Same(first, panel.Transform.GetChild(2));
        // Replacing an item is heard as a removal and an addition at the same index, not as a
        // callback of its own.
        models[1] = "y";
        Assert.Equal("x y a", Shown);
        models.Clear();

        Assert.Equal("", Shown);
        Assert.Equal(["remove b 1", "add x 1", "move a 0 2", "remove c 1", "add y 1", "reset"], presenter.Heard);
        // After Clear the rows leave the panel at once, but their objects live until the next
        // frame. Clear is heard as a single reset, without a removal for each row.
        Assert.True(first.IsAlive);
        Step();
        Assert.False(first.IsAlive);
    }

    [Fact]
    public void A_destroyed_presenter_follows_no_longer()
    {
        EngineObject.DestroyImmediate(presenter);
        models.Add("d");
        // The rows stay as they were; only the link to the list is gone.
        Assert.Equal("a b c", Shown);
    }

    [Fact]
    public void A_fixed_list_keeps_what_the_panel_had_behind_it()
    {
        var other = Add<StackPanel>(Root);
        Add<Content>(other);
        var row = other.SceneObject.AddComponent<FixedList>();
        (row.Rows, row.Template) = (other, template);
        row.Initialize(["a", "b"], "shared");
        // Unlike List, the fixed presenter keeps the earlier child and puts its rows in front of
        // it.
        Assert.Equal("a b Content", other.Transform.Children.Select(child => child.Name).ToJoinedString(" "));
    }

    private string Shown => panel.Transform.Children.Select(child => child.Name).ToJoinedString(" ");

    private sealed class List : CollectionPresenterBase<string, string>
    {
        public PanelBase Rows { get; set; } = null!;

        public SceneObject Template { get; set; } = null!;

        public List<string> Heard { get; } = [];

        protected override PanelBase Panel => Rows;

        protected override SceneObject SelectTemplate(string item) => Template;

        protected override void OnAfterItemAdd(SceneObject presenter, string model, int index)
        {
            presenter.Name = model;
            Heard.Add($"add {model} {index}");
        }

        protected override void OnBeforeItemRemove(SceneObject presenter, string model, int index)
        {
            // Proves that the callback comes while the row still stands at its index in the panel.
            // Removing it earlier would break presenters that look the row up here.
            Assert.Same(Rows.Transform.GetChild(index), presenter.Transform);
            Heard.Add($"remove {model} {index}");
        }

        protected override void OnAfterItemMove(SceneObject presenter, string model, int oldIndex, int newIndex) =>
            Heard.Add($"move {model} {oldIndex} {newIndex}");

        protected override void OnAfterCollectionReset() => Heard.Add("reset");
    }

    private sealed class FixedList : FixedCollectionPresenterBase<string, string>
    {
        public PanelBase Rows { get; set; } = null!;

        public SceneObject Template { get; set; } = null!;

        protected override PanelBase Panel => Rows;

        protected override SceneObject SelectTemplate(string item) => Template;

        protected override void OnAfterItemAdd(SceneObject presenter, string model, int index) => presenter.Name = model;
    }
}
