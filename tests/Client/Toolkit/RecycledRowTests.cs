/*
 * Checks that a row object can pass from one item to another without mixing them up. The
 * constructor builds a LetterList over three letters, and ShowOthers replaces these so that the
 * same LetterRow objects show new ones. A Letter carries the streams that a test fires by hand,
 * Picture and Answer, and the counters that a row raises when its buttons are clicked. What hangs
 * on the item shown must end with the change, while a click already begun must run to its end.
 */
using System.Reactive.Subjects;
using Client.Tests.Shared;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Core.Presenter;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

/// <summary>A list of three letters, whose rows show other items when the letters are replaced.</summary>
public sealed class RecycledRowTests : WidgetTest
{
    private readonly LetterList list;
    private readonly ReactiveCollection<Letter> letters = [new("a"), new("b"), new("c")];

    public RecycledRowTests()
    {
        list = Add<LetterList>("""
            <Panel with="LetterList" ScrollViewer="#list" Content="#rows" ItemTemplate="#row">
              <ScrollViewer name="list" Height="500">
                <ScrollContentHost><VirtualizedStackPanel name="rows"/></ScrollContentHost>
              </ScrollViewer>
              <Panel Visibility="Collapsed"><ImageElement name="row" with="LetterRow, Button" Width="640" Height="100"/></Panel>
            </Panel>
            """);
        // The rows come into being during the steps, so First has nothing to return before them.
        list.Initialize(letters, SceneShared);
        Steps(3);
    }

    /// <summary>
    /// Looked up anew on each use, because the row at the top may be gone or replaced after a
    /// change.
    /// </summary>
    private LetterRow First => list.RowAt(0)!;

    [Fact]
    public void What_belongs_to_an_item_ends_with_its_turn()
    {
        var (before, row) = (letters[0], First);
        ShowOthers();
        // The other checks mean something only if the row object was really kept for the new
        // letter.
        Assert.Same(row, First);

        // The picture of the former letter arrives late. It must not appear in the row, and the
        // subscription must be gone.
        before.Picture.OnNext(new Sprite(new Texture(1, 1), new(0, 0, 1, 1), Vector2.Zero));
        Assert.Null(row.GetComponent<ImageElement>()!.Sprite);
        Assert.False(before.Picture.HasObservers);
    }

    [Fact]
    public void A_press_reaches_only_the_item_that_it_was_meant_for()
    {
        var place = PlaceOf(First);
        Input.Press(place);
        Steps(1);
        ShowOthers();
        Input.Release(place);
        Steps(1);
        // The collection holds the new letters by now, so this says that the release did not click
        // the letter that slid under the finger.
        Assert.All(letters, static letter => Assert.Equal(0, letter.Clicks));

        Steps(12);
        Input.Press(place);
        Steps(1);
        // Another letter at the end leaves the pressed row with its item, so this press must still
        // count when it is released.
        letters.Add(new("d"));
        Steps(2);
        Input.Release(place);
        Steps(1);
        Assert.Equal([1, 0, 0, 0], letters.Select(static letter => letter.Clicks));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_click_has_begun_goes_on_when_the_row_shows_another_item_or_is_gone(bool isGone)
    {
        var clicked = letters[0];
        Input.Tap(PlaceOf(First));
        Steps(3);
        // Clear leaves no rows at all, while ShowOthers keeps the row and gives it another letter.
        // The click has to outlive both.
        Action change = isGone ? letters.Clear : ShowOthers;
        change();
        Steps(1);
        // Input stays locked while the answer is open. It comes back after OnCompleted, even
        // though the row has moved on.
        Assert.False(SceneShared.CanUserInput.Value);

        clicked.Answer.OnNext(Unit.Default);
        clicked.Answer.OnCompleted();
        Assert.True(clicked.IsDone);
        Assert.True(SceneShared.CanUserInput.Value);
    }

    [Fact]
    public void A_double_click_on_a_button_counts_once_and_quick_clicks_on_two_buttons_count_both()
    {
        First.Star.OnClick.Invoke();
        Steps(1);
        // The second click on the star follows one step after the first and is dropped. The click
        // on the row's own button comes just as soon but counts, so the pause belongs to one
        // button.
        First.Star.OnClick.Invoke();
        Steps(1);
        First.GetComponent<Button>()!.OnClick.Invoke();
        Assert.Equal((1, 1), (letters[0].Stars, letters[0].Clicks));
    }

    private void ShowOthers()
    {
        // As many letters as before are put in, so that the rows can stay and change their items.
        letters.ReplaceAll([new("x"), new("y"), new("z")]);
        Steps(2);
    }
}

public sealed class Letter(string name)
{
    public string Name => name;

    public Subject<Sprite?> Picture { get; } = new();

    public Subject<Unit> Answer { get; } = new();

    public int Clicks { get; set; }

    public int Stars { get; set; }

    public bool IsDone { get; set; }
}

public sealed class LetterList : RecycledRowListPresenter<Letter, LetterRow>;

public sealed class LetterRow : RecycledRowPresenter<Letter>
{
    public Button Star { get; private set; } = null!;

    public override void ReplaceModel(Letter model)
    {
        base.ReplaceModel(model);
        // Tied to the model, so that this subscription ends when the row gets another letter. The
        // picture could otherwise still arrive in the wrong row.
        GetComponent<ImageElement>()!.ShowWhenLoaded(model.Picture).AddTo(ModelDependentDisposables);
        Bind(GetComponent<Button>()!, () =>
        {
            model.Clicks++;
            // The click lasts until Answer completes. IsDone is set when the answer yields a
            // value, not when the button is clicked.
            return model.Answer.Do(_ => model.IsDone = true);
        });
        Bind(Star, () => Observable.ReturnUnit().Do(_ => model.Stars++));
    }

    /// <summary>
    /// Has to run before ReplaceModel, which binds Star and would find null there.
    /// </summary>
    protected override void InitializeParts(Letter first)
    {
        Star = new SceneObject("star").AddComponent<Button>();
        Star.Transform.SetParent(Transform);
    }
}
