using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckCharacterRecommendSettingSceneArgs(PlayerDeck deck) : PopupSceneArgsBase(SceneNames.DeckCharacterRecommendSetting)
{
    public PlayerDeck Deck => deck;
}

/// <summary>Lets the player say what the recommended members should be good at. It closes together with the popup below it.</summary>
public sealed class DeckCharacterRecommendSettingScene : ShowingPopupSceneBase<DeckCharacterRecommendSettingSceneArgs>
{
    [Stored]
    private Button editButton = null!;

    public ReactiveProperty<StatusCategory> SelectedStatusCategory { get; } = new(StatusCategory.None);

    public ReactiveProperty<Elements> SelectedElement { get; } = new(Elements.None);

    public static string GetConfirmStatusCategoryText(StatusCategory statusCategory) => statusCategory switch
    {
        StatusCategory.None => "・總合數值優先",
        StatusCategory.Hp => "・HP優先",
        StatusCategory.Attack => "・攻擊力優先",
        StatusCategory.Dexterity => "・靈巧優先",
        StatusCategory.Recovery => "・恢復力優先",
        _ => "",
    };

    public static string GetConfirmElementText(Elements element) => element switch
    {
        Elements.None => "・無優先技能屬性",
        Elements.Fire => "・炎屬性技能優先",
        Elements.Thunder => "・雷屬性技能優先",
        Elements.Water => "・水屬性技能優先",
        Elements.Light => "・光屬性技能優先",
        Elements.Dark => "・闇屬性技能優先",
        _ => "",
    };

    public IObservable<Unit> RecommendConfirm()
    {
        var wishes = $"{GetConfirmStatusCategoryText(SelectedStatusCategory.Value)}\n{GetConfirmElementText(SelectedElement.Value)}";
        return DeckQuestions
            .AskAsync(Term.Deck.CharacterAutoSetRecommendTitle, $"{Term.Deck.CharacterAutoSetConfirmNoticeRecommend.GetTerm()}\n\n{wishes.ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning)}")
            .SelectMany(_ => Args.Deck.EditRecommendCharacters(SelectedStatusCategory.Value, SelectedElement.Value))
            .SelectMany(static _ => DeckQuestions.CloseWithAsync<DeckCharacterAutoSetSceneArgs>());
    }

    protected override void InitializeViews()
    {
        this.OfferChoice(SelectedStatusCategory, SceneShared);
        this.OfferChoice(SelectedElement, SceneShared);
        BindClick(editButton, RecommendConfirm);
    }

    protected override void Fill(DeckCharacterRecommendSettingSceneArgs args) => (SelectedStatusCategory.Value, SelectedElement.Value) = (StatusCategory.None, Elements.None);
}
