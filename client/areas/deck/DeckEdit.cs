using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scenes;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>What a screen that edits a deck shares with its views.</summary>
public class DeckEdit : DisposableLogicBase
{
    public DeckEdit(PlayerDeck deck, CharacterDisplaySwitchType characterDisplaySwitchType, DeckTabType initialTab, bool isSimpleDisp)
    {
        (SelectedDeck, DisplaySwitchType, TabType, IsSimpleDisp) = (new(deck), new(characterDisplaySwitchType), new(initialTab), isSimpleDisp);
        SelectedDeck.Subscribe(selected => JobBoardBadgeValue.Value = GetBadge(selected)).AddTo(LifetimeDisposables);
    }

    public ReactiveProperty<PlayerDeck> SelectedDeck { get; }

    public ReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType { get; }

    public ReactiveProperty<DeckTabType> TabType { get; }

    /// <summary>The screen is about something else, and offers only what changes the deck.</summary>
    public bool IsSimpleDisp { get; }

    /// <summary>Whether resistances stand in place of the parameters.</summary>
    public ReactiveProperty<bool> IsResistVisible { get; } = new(false);

    public Dictionary<DeckTabType, Lazy<SceneObject>> TabPrefabs { get; } = new()
    {
        [DeckTabType.Character] = Template("CharacterInfo"),
        [DeckTabType.Job] = Template("JobInfo"),
        [DeckTabType.Accessory] = Template("AccessoryInfo"),
    };

    public ReactiveProperty<BadgeValue> JobBoardBadgeValue { get; } = new(BadgeValue.None);

    public bool IsLobbyDeckModifying { get; set; }

    /// <summary>Whether the lesson on accessories may open their tab before it is over.</summary>
    public virtual bool IsLesson => false;

    /// <summary>Forgets how the player looked at the deck last time.</summary>
    public void Open(DeckTabType tab) => (DisplaySwitchType.Value, IsResistVisible.Value, TabType.Value) = (CharacterDisplaySwitchType.Character, false, tab);

    /// <summary>Takes the deck anew from the manager, which holds another object after each edit.</summary>
    public void UpdateModel() => SelectedDeck.Reload();

    private static Lazy<SceneObject> Template(string name) => new(() => Resources.Load<SceneObject>($"Prefabs/Deck/{name}")!);

    private static BadgeValue GetBadge(PlayerDeck deck) => deck.Job.JobBoard?.NextActivateNodeNeedPoint is > 0 and var price
        && price <= ApplicationContext.Current.User.UserStatusInfo.JobPoint.Value
        && ApplicationContext.Current.Tutorial!.IsMainTutorialEnd
            ? BadgeValue.ExclamationMark
            : BadgeValue.None;
}

public static class SelectedDeckExtensions
{
    /// <summary>Puts the manager's deck in place of the one held, and tells everybody even if it is the same.</summary>
    public static void Reload(this ReactiveProperty<PlayerDeck> deck) =>
        deck.SetValueAndForceNotify(ApplicationContext.Current.User.DeckManager.GetDeck(deck.Value.RoleType, deck.Value.DeckId));
}
