/*
 * Plays a drag and drop with simulated input on a small board written as markup. The constructor
 * writes and starts the scene, then finds and initializes the board, so a test begins with the
 * piece at rest at Home. Input.Drag gives the gesture, and the tests step the game until the
 * board's state or its Dropped list tells the outcome. Board hands its base class one source and
 * one target and logs what Drop receives.
 */
using Solvane.Quorin.Core.Presenter;
using Talmet.Quorin;

namespace Client.Tests.Navigation;

public sealed class DragAndDropTests : GameSceneTest
{
    /// <summary>
    /// Both points follow from the markup: the 640 by 1136 board is centred on (320, 568), so Piece
    /// at (-220, 32) lies on (100, 600) and Field at (80, -268) on (400, 300).
    /// </summary>
    private static readonly Vector2 Home = new(100, 600);
    private static readonly Vector2 Goal = new(400, 300);

    private readonly Board board;

    public DragAndDropTests()
    {
        Write("Start", "", nameof(Page), """
            <EventSystem with='StandaloneInputModule'/>
            <Canvas with='GraphicRaycaster'>
              <Board with='Image, ObservableDragAndDropTrigger' DragAndDropTrigger='#Board' Piece='#Piece' Field='#Field' RectTransform.sizeDelta='640, 1136'>
                <Piece name='Field' with='RectTransform' RectTransform.sizeDelta='100, 100' RectTransform.anchoredPosition='80, -268'/>
                <Piece name='Piece' with='RectTransform' RectTransform.sizeDelta='80, 80' RectTransform.anchoredPosition='-220, 32'/>
                <Piece name='Other' with='RectTransform'/>
              </Board>
            </Canvas>
            """);
        Begin();
        board = SceneManager.FindFirst<Board>()!;
        board.Initialize("", null!);
    }

    [Fact]
    public void A_presenter_follows_the_finger_and_is_dropped_on_another()
    {
        var places = board.OnDrag.Record();
        Input.Drag(Home, Goal, 40);
        StepUntil(() => board.Dropped.Count > 0);
        Assert.Equal(["Piece on Field"], board.Dropped);
        Assert.False(board.IsDragging.Value);
        Assert.EndsWith("<400, 300>", places.ToString());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Let_go_elsewhere_it_returns(bool glides)
    {
        board.IsAnimationWhenReturnOriginalPosition = glides;
        var (place, sibling) = (board.Piece.Transform.Position, board.Piece.Transform.SiblingIndex);
        // (300, 900) is (-20, 332) from the centre, well outside the 100 by 100 Field.
        Input.Drag(Home, new(300, 900), 40);
        // Without this wait the next one would pass at once, since IsDragging is still false
        // before the drag begins.
        StepUntil(() => board.IsDragging.Value);
        StepUntil(() => !board.IsDragging.Value);
        Assert.Empty(board.Dropped);
        Assert.Equal((place, sibling), (board.Piece.Transform.Position, board.Piece.Transform.SiblingIndex));
    }

    [Fact]
    public void Where_nothing_lies_there_is_nothing_to_drag()
    {
        Input.Drag(new(300, 900), Goal, 40);
        Play(1);
        Assert.False(board.IsDragging.Value);
        Assert.Empty(board.Dropped);
    }
}

public sealed class Piece : ScriptComponent, ISimplePresenter;

public sealed class Board : DragAndDropPresenterBase<string>
{
    [Stored]
    public Piece Piece { get; set; } = null!;

    [Stored]
    public Piece Field { get; set; } = null!;

    public List<string> Dropped { get; } = [];

    protected override ISimplePresenter[] FromPresenters => [Piece];

    protected override ISimplePresenter[] ToPresenters => [Field];

    protected override IObservable<Unit> Drop(PresenterPlace from, PresenterPlace to)
    {
        Dropped.Add($"{from.Presenter.SceneObject.Name} on {to.Presenter.SceneObject.Name}");
        return Observable.ReturnUnit();
    }
}
