using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>A screen on which the player picks one of a role's decks.</summary>
public abstract class DeckListSceneBase : CampSceneBase
{
    [Stored]
    public DeckSelectDeckPresenter DeckPrefab { get; set; } = null!;

    [Stored]
    public PanelBase DeckParent { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    /// <summary>A row for each deck id. The rows stay when the role changes.</summary>
    public List<DeckSelectDeckPresenter> DeckList { get; } = [];

    public ReactiveProperty<(RoleType Role, int? DeckId)> SelectingDeck { get; } = new();

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasFooterButtons => false;

    public override bool UseDefaultTransitionAnimation => false;

    /// <summary>The role whose decks are listed.</summary>
    public RoleType PrevSelectedRoleType { get; protected set; }

    protected static DeckManager DeckManager => ApplicationContext.Current.User.DeckManager;

    /// <summary>Whether the marked deck can't be picked.</summary>
    protected virtual bool IsCurrentDeckDisabled => false;

    /// <summary>A tab further right brings its list in from the right.</summary>
    public static (string In, string Out) GetDeckListAnimation(RoleType fromRoleType, RoleType toRoleTyoe) => toRoleTyoe.CompareTo(fromRoleType) switch
    {
        < 0 => ("CampContentPartSlideInFromLeft", "CampContentPartSlideOutToRight"),
        > 0 => ("CampContentPartSlideInFromRight", "CampContentPartSlideOutToLeft"),
        _ => ("CampContentPartFadeIn", "CampContentPartFadeOut"),
    };

    protected abstract IObservable<Unit> Pick(PlayerDeck deck);

    /// <summary>Brings the decks of another role.</summary>
    /// <param name="marked">The deck that is in use, which may be of another role.</param>
    protected IObservable<Unit> CreateDeckList(RoleType roleType, (RoleType Role, int DeckId) marked)
    {
        var (animations, home) = (GetDeckListAnimation(PrevSelectedRoleType, roleType), ScrollViewer.Transform.LocalPosition);
        PrevSelectedRoleType = roleType;
        return ScrollViewer.PlayCampAnimation(animations.Out).SelectMany(_ =>
        {
            ShowDecks(roleType, marked);
            ScrollViewer.Transform.LocalPosition = home;
            return ScrollViewer.PlayCampAnimation(animations.In);
        }).DoOnCancel(() =>
        {
            if (ScrollViewer.IsAlive)
            {
                (ScrollViewer.Transform.LocalPosition, ScrollViewer.GetComponent<CanvasGroup>()!.Alpha) = (home, 1);
            }
        });
    }

    /// <param name="marked">The deck that is in use, which may be of another role.</param>
    protected void ShowDecks(RoleType roleType, (RoleType Role, int DeckId) marked)
    {
        var decks = DeckManager.GetDecks(roleType);
        SelectingDeck.Value = (roleType, marked.Role == roleType ? marked.DeckId : null);
        foreach (var (index, row) in DeckList.Index())
        {
            row.Show(index < decks.Length);
            row.Model.SetValueAndForceNotify(decks.ElementAtOrDefault(index) ?? row.Model.Value);
        }

        foreach (var deck in decks.Skip(DeckList.Count))
        {
            var row = DeckPrefab.Copy(DeckParent.Transform);
            row.Initialize(new(deck, SelectingDeck, IsCurrentDeckDisabled), SceneShared);
            BindClick(row.SelectButton, () => Pick(row.Model.Value));
            DeckList.Add(row);
        }

        ScrollViewer.ResetScrollPosition(forceUpdate: true);
    }
}
