using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Deck.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>
/// The player's characters, to fill a deck with. A choice for one position is sent at once; all positions together are arranged
/// in a copy, which is saved when the player leaves.
/// </summary>
public sealed class DeckCharacterSelectScene : CampSceneBase
{
    private static readonly Logger logger = new(nameof(DeckCharacterSelectScene));

    [Stored]
    private CharacterListFramePresenter listFrame = null!;

    [Stored]
    private DeckCharacterThumbnailMiniListPresenter deckMiniCharacterListPresenter = null!;

    [Stored]
    private UIElement multiEditPanel = null!;

    [Stored]
    private Button allDeleteButton = null!;

    /// <summary>Says that special skills can't stand at the position.</summary>
    [Stored]
    private UIElement canEditCategoryIconPanel = null!;

    /// <summary>The tile that was picked first, from the list or from the copy.</summary>
    public CharacterThumbnail? MultiEditingCharacter { get; private set; }

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => RawArg is not DeckCharacterSelectSceneArgs { IsLobbyDeckModifying: true };

    public override bool UseDefaultTransitionAnimation => false;

    private DeckCharacterSelectSceneArgs Args => (DeckCharacterSelectSceneArgs)RawArg!;

    private PlayerDeck SelectedDeck => ApplicationContext.Current.User.DeckManager.GetDeck(Args.SelectedRoleType, Args.SelectedDeckId);

    private int Position => Args.ChangePositionId!.Value;

    private ReactiveDictionary<int, Character?> Copy => deckMiniCharacterListPresenter.EditingDeckCharacters;

    private (int Position, int CharacterGroupId)[] Members =>
        [.. Copy.AsEnumerable().Where(static place => place.Value is not null).Select(static place => (place.Key, place.Value!.CharacterGroupId))];

    public override IObservable<bool> Leaving(bool keepCurrentScene) => keepCurrentScene || !Args.IsMultiEdit ? Observable.Return(true)
        : Members.Length < GameRules.FewestMembers ? TellOfFewestAsync().Select(static _ => false)
        : SelectedDeck.UpdateDeckCharacters(Members).Select(static _ => true);

    /// <summary>What the player has arranged is kept also when the host of their room departs in the middle of it.</summary>
    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        if (options.HasFlag(NavigationOptions.Force) && Args is { IsMultiEdit: true, IsLobbyDeckModifying: true } && Members.Length >= GameRules.FewestMembers)
        {
            SelectedDeck.UpdateDeckCharacters(Members).Subscribe(static _ => { }, static error => logger.Warning(error));
        }

        return base.Leave(options);
    }

    public IObservable<Unit> CharacterOnClick(CharacterThumbnail model) => Args.IsMultiEdit ? MultiEditCharacterOparation(model, isListTap: true) : SingleEditCharacterOparation(model);

    public IObservable<Unit> MiniCharacterOnClick(CharacterThumbnail model) => model.IsImpossibleSelect ? Observable.ReturnUnit() : MultiEditCharacterOparation(model, isListTap: false);

    public IObservable<Unit> CharacterLongTap(CharacterThumbnail model)
    {
        if (model.IsEmpty)
        {
            return Observable.ReturnUnit();
        }

        var canJoin = !Args.IsMultiEdit && model is { IsRemove: false, IsSelected.Value: false, IsImpossibleSelect: false };
        var popup = new CharacterSkillInfoPopupSceneArgs(model.Character, Args.SelectedRoleType, !Args.IsLobbyDeckModifying, canJoin, canJoin ? CharacterLongTapEditCore : null);
        return NavigationService.Current.NavigateWithWaitResultAsync<object?>(popup, keepCurrentScene: true)
            .Where(answer => canJoin && answer is true)
            .SelectMany(static _ => CloseAsync());
    }

    public IObservable<Unit> CharacterLongTapEditCore(int characterGroupId) => SelectedDeck.UpdateDeckCharacter(Position, characterGroupId);

    public IObservable<Unit> SingleEditCharacterOparation(CharacterThumbnail model) => model switch
    {
        { IsSelected.Value: true } => Observable.ReturnUnit(),
        { IsRemove: true } when SelectedDeck.HasCharacterNum <= GameRules.FewestMembers => TellOfFewestAsync(),
        { IsRemove: true } => SelectedDeck.RemoveDeckCharacter(Position).SelectMany(static _ => CloseAsync()),
        _ => SelectedDeck.UpdateDeckCharacter(Position, model.Character.CharacterGroupId).SelectMany(static _ => CloseAsync()),
    };

    /// <summary>The first tap picks a tile; a second one on a position moves it there, or takes it out if it stands there.</summary>
    public IObservable<Unit> MultiEditCharacterOparation(CharacterThumbnail tapModel, bool isListTap)
    {
        if (MultiEditingCharacter is not { } picked)
        {
            Pick(tapModel);
            return Observable.ReturnUnit();
        }

        var (from, to) = (picked.DeckPosition.Value, tapModel.DeckPosition.Value);
        var isSame = picked.Character?.CharacterGroupId == tapModel.Character?.CharacterGroupId;
        if (!isListTap)
        {
            if (from != 0)
            {
                Copy[from] = tapModel.Character;
            }

            Copy[to] = isSame ? null : picked.Character;
        }

        Pick(isListTap && from == 0 && to == 0 && !isSame ? tapModel : null);
        return Observable.ReturnUnit();
    }

    public IObservable<Unit> DeleteAllMiniCharacter() => DeckQuestions
        .AskAsync(
            Term.Deck.DeckCharacterResetConfirmPopUpTitle,
            Term.Deck.DeckCharacterResetConfirmPopUpBody.GetTermFormat(SelectedDeck.Name.ToPlainText().ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight)))
        .Do(_ =>
        {
            deckMiniCharacterListPresenter.UpdateCharacters(Args.SelectedRoleType, static _ => null);
            Pick(null);
        });

    protected override void InitializeCore()
    {
        deckMiniCharacterListPresenter.Initialize(new(listFrame.DisplaySwitchType, MiniCharacterOnClick, CharacterLongTap), SceneShared);
        listFrame.Initialize(GetCharacterModels, SceneShared);
        listFrame.OnSorted.Subscribe(_ => ShowSkillsIfUnsorted()).AddTo(LifetimeDisposables);
        BindClick(allDeleteButton, DeleteAllMiniCharacter);
    }

    protected override void Fill(Arrival arrival)
    {
        // Who comes back may have raised somebody in the copy meanwhile.
        var owned = ApplicationContext.Current.User.CharacterList;
        Func<int, Character?> former = arrival == Arrival.Back ? position => Copy[position] : position => SelectedDeck.DeckCharacters[position];
        deckMiniCharacterListPresenter.UpdateCharacters(Args.SelectedRoleType, position => former(position) is { } member ? owned.ByKey[member.CharacterGroupId] : null);
        listFrame.Fill(arrival);
        ShowMode();
    }

    protected override void OnApplicationQuit() =>
        StoreOnQuitting(() => Args.IsMultiEdit && Members.Length >= GameRules.FewestMembers ? SelectedDeck.UpdateDeckCharacters(Members) : Observable.ReturnUnit());

    private static IObservable<Unit> CloseAsync() => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();

    private static IObservable<Unit> TellOfFewestAsync() =>
        NavigationService.Current.TellAsync(Term.Deck.DeckMultiEditErrorPopUpTitle, Term.Deck.DeckMultiEditErrorPopUpBody.GetTermFormat(GameRules.FewestMembers));

    private CharacterThumbnail[] GetCharacterModels(CharacterSortSetting setting, IReactiveProperty<CharacterDisplaySwitchType> display) => Args.IsMultiEdit
        ? CharacterThumbnail.GetDeckChangeCharacterSelectListByMultiEdit(
            SelectedDeck, [.. Members.Select(static member => (member.Position, (int?)member.CharacterGroupId))], setting, display, CharacterOnClick, CharacterLongTap, MultiEditingCharacter)
        : CharacterThumbnail.GetDeckChangeCharacterSelectListBySingleEdit(SelectedDeck, Position, setting, display, CharacterOnClick, CharacterLongTap);

    private void ShowSkillsIfUnsorted()
    {
        if (Args.IsMultiEdit && listFrame.SortSetting.Value.CharacterSortType == CharacterSortType.None)
        {
            listFrame.DisplaySwitchType.Value = CharacterDisplaySwitchType.Skill;
        }
    }

    private void ShowMode()
    {
        multiEditPanel.Show(Args.IsMultiEdit);
        canEditCategoryIconPanel.Show(!Args.IsMultiEdit && !DeckConstants.SummonSkillSlots.Contains(Position));
        MultiEditingCharacter = null;
        if (Args.IsMultiEdit)
        {
            Pick(null);
        }
    }

    /// <summary>Also brings the marks of the list in line with the copy.</summary>
    private void Pick(CharacterThumbnail? picked)
    {
        MultiEditingCharacter = picked;
        var members = Members;
        foreach (var tile in listFrame.ListModel)
        {
            var groupId = tile.Character.CharacterGroupId;
            tile.DeckPosition.Value = members.FirstOrDefault(member => member.CharacterGroupId == groupId).Position;
            tile.IsSelected.Value = picked?.Character?.CharacterGroupId == groupId;
        }

        deckMiniCharacterListPresenter.EditModeIconSettings(picked);
        allDeleteButton.Interactable = members.Length > 0;
    }
}
