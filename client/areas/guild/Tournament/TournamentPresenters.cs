/*
 * Draws a tournament tree onto places laid out in the scene. TournamentTreePresenter walks the
 * tree and the places together: at a match it fills a TournamentBranchPresenter and follows its
 * two child links, and at an entrant it fills a TournamentEntrantPresenter and stops. The shape of
 * the tree must therefore fit the scene. Entrants also listen for the signal that they are the
 * player's guild, and then fetch the one highlight they share.
 */
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Features.Tournament.Logics;

namespace Solvane.Quorin.Features.Tournament.Presenters;

/// <summary>Writes a bracket onto places that stand in the scene already, each linked to the two before it.</summary>
public sealed class TournamentTreePresenter : SolvanePresenterBase<TournamentTree<TournamentGuild>>
{
    /// <summary>
    /// The place of the last match. All other places are reached from it through the child links.
    /// </summary>
    [Stored]
    public SceneObject StartBranchRoot { get; set; } = null!;

    [Stored]
    public TournamentVictorPresenter Victor { get; set; } = null!;

    public override void Initialize(TournamentTree<TournamentGuild> tree, SceneSharedParameters sceneShared)
    {
        BuildBranchRoot(StartBranchRoot, tree.Root, sceneShared);
        // The root's value is the guild that has won the whole tree. While it is null the victor
        // has no name and no flag.
        Victor.Initialize(tree.Root?.Value, sceneShared);
    }

    /// <summary>
    /// Ends the descent without an error when there is no node or no place for it, so a tree deeper
    /// than the scene is drawn only as far as places go.
    /// </summary>
    public void BuildBranchRoot(SceneObject? place, ITournamentBranchRoot<TournamentGuild>? node, SceneSharedParameters sceneShared)
    {
        switch (node)
        {
            case TournamentBranch<TournamentGuild> branch when place is not null:
                BuildBranch(place, branch, sceneShared);
                break;
            case TournamentEntrant<TournamentGuild> entrant when place is not null:
                BuildEntrant(place, entrant, sceneShared);
                break;
        }
    }

    /// <summary>
    /// The place must carry a TournamentBranchPresenter, as the result of GetComponent is used
    /// unchecked. The same holds for entrants and their presenter, so a place can't change between
    /// match and entrant.
    /// </summary>
    public void BuildBranch(SceneObject place, TournamentBranch<TournamentGuild> branch, SceneSharedParameters sceneShared)
    {
        var presenter = place.GetComponent<TournamentBranchPresenter>()!;
        presenter.Initialize(branch, sceneShared);
        BuildBranchRoot(presenter.LeftChildObject, branch.Left, sceneShared);
        BuildBranchRoot(presenter.RightChildObject, branch.Right, sceneShared);
    }

    public void BuildEntrant(SceneObject place, TournamentEntrant<TournamentGuild> entrant, SceneSharedParameters sceneShared) =>
        place.GetComponent<TournamentEntrantPresenter>()!.Initialize(entrant, sceneShared);
}

/// <summary>A match, with the winner's way lit.</summary>
public sealed class TournamentBranchPresenter : SolvanePresenterBase<TournamentBranch<TournamentGuild>>
{
    /// <summary>The place of one side: another match, or who enters here.</summary>
    [Stored]
    public SceneObject? LeftChildObject { get; set; }

    /// <inheritdoc cref="LeftChildObject"/>
    [Stored]
    public SceneObject? RightChildObject { get; set; }

    /// <summary>Points to the winner.</summary>
    [Stored]
    public SceneObject EnableBranchToLeft { get; set; } = null!;

    /// <inheritdoc cref="EnableBranchToLeft"/>
    [Stored]
    public SceneObject EnableBranchToRight { get; set; } = null!;

    /// <summary>
    /// Shown while the match has no winner.
    /// </summary>
    [Stored]
    public SceneObject DisableBranch { get; set; } = null!;

    /// <summary>
    /// The line that leads on from the match, lit as soon as either side has won.
    /// </summary>
    [Stored]
    public ToggleSprite[] RootToggleSprites { get; set; } = [];

    [Stored]
    public ToggleSprite[] LeftToggleSprites { get; set; } = [];

    [Stored]
    public ToggleSprite[] RightToggleSprites { get; set; } = [];

    public override void Initialize(TournamentBranch<TournamentGuild> branch, SceneSharedParameters sceneShared)
    {
        // At most one of the two is true, so exactly one of the three branch objects below is
        // active. With None both are false and all lines stay dark.
        var (isLeft, isRight) = (branch.WinnerSide == TournamentBranchWinnerSide.Left, branch.WinnerSide == TournamentBranchWinnerSide.Right);
        EnableBranchToLeft.SetActive(isLeft);
        EnableBranchToRight.SetActive(isRight);
        DisableBranch.SetActive(!isLeft && !isRight);
        Light(RootToggleSprites, isLeft || isRight);
        Light(LeftToggleSprites, isLeft);
        Light(RightToggleSprites, isRight);

        // Each line has a broader one in it, for the way of the player's guild.
        void Light(ToggleSprite[] lines, bool isLit) => Array.ForEach(lines, line =>
        {
            // The line itself is lit for any winner.
            line.Enabled.Value = isLit;
            // The broader line is the first child, so each line must have one. If the player's
            // guild wins from the left, the root and left lines are broad and the right one is
            // dark.
            line.Transform.GetChild(0).SceneObject.SetActive(isLit && branch.Winner is { IsOwn: true });
        });
    }
}

/// <summary>The flag of a guild in a tournament.</summary>
public sealed class TournamentFlag : TalmetBehaviour
{
    [Stored]
    public Sprite[] Flags { get; set; } = [];

    /// <summary>
    /// A guild's number wraps around the sprites: with 8 of them, flag 9 shows sprite 1. At least
    /// one sprite is needed even when no guild is given, because the remainder is taken in either
    /// case and division by zero throws.
    /// </summary>
    public void Show(TournamentGuild? guild)
    {
        this.ShowInPlace(guild is not null);
        GetComponent<ImageElement>()!.Sprite = Flags[(guild?.Flag ?? 0) % Flags.Length];
    }
}

/// <summary>Who has won a bracket. Nobody is shown until that is decided.</summary>
public sealed class TournamentVictorPresenter : SolvanePresenterBase<TournamentGuild?>
{
    [Stored]
    public TournamentFlag Flag { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    public override void Initialize(TournamentGuild? guild, SceneSharedParameters sceneShared)
    {
        Flag.Show(guild);
        NameText.Text = guild?.Name ?? "";
    }
}

/// <summary>A guild in a bracket. Tapped, it shows its decks.</summary>
public sealed class TournamentEntrantPresenter : SolvanePresenterBase<TournamentEntrant<TournamentGuild>>
{
    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TournamentFlag Flag { get; set; } = null!;

    /// <summary>Marks the player's guild. All entrants share it.</summary>
    [Stored]
    public Component? Highlight { get; set; }

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public SceneObject HiddenOnPending { get; set; } = null!;

    /// <summary>
    /// Made on first use and kept for the presenter's lifetime. Giving it a new content disposes
    /// the former one, so a presenter that is initialized again for another entrant doesn't answer
    /// to the old one.
    /// </summary>
    private SerialDisposable Shown => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    public override void Initialize(TournamentEntrant<TournamentGuild> entrant, SceneSharedParameters sceneShared)
    {
        // A pending entrant gets a fixed text for "undecided". One that isn't pending but has no
        // guild gets an empty name.
        NameText.Text = entrant.IsPendingEntrant ? "　　未確定" : entrant.Value?.Name ?? "";
        HiddenOnPending.SetActive(!entrant.IsPendingEntrant);
        Flag.Show(entrant.Value);
        // Both subscriptions are replaced together. The signal reaches the entrant's subscribers
        // when the model's OnChangedTab selects it, so this has to be in place before the tab is
        // set.
        Shown.Disposable = new CompositeDisposable(
            DetailButton.SubscribeClick(sceneShared.CanUserInput, entrant.ShowDetailAsync),
            entrant.SelectedOwnGuildAsObservable().Subscribe(_ => Mark()));
    }

    /// <summary>The mark moves in, so that it stays in its place when the layout changes.</summary>
    private void Mark()
    {
        // Without a highlight in the scene the signal has no effect.
        if (Highlight is { } mark)
        {
            // Moving the shared mark takes it away from the entrant that had it, so no more than
            // one is marked. Its local placement is kept, which puts it at the same spot within
            // each entrant.
            mark.Transform.SetParent(Transform, keepWorldPlace: false);
            mark.Transform.SiblingIndex = 0;
            mark.SceneObject.SetActive(true);
        }
    }
}
