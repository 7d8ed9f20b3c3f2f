using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Input;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Presenters;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The stage above the list, with what there is to tell of the character on it.</summary>
public sealed class CharacterListScreenPresenter : CharacterStagePresenterBase<IReadOnlyList<CharacterThumbnail>>
{
    private IReadOnlyList<CharacterThumbnail> listModel = [];
    private int selectedGroupId;

    [Stored]
    public CharacterSimpleInfoPresenter SimpleInfoPresenter { get; set; } = null!;

    [Stored]
    public CharacterNameAndRankPresenter NameAndRankPresenter { get; set; } = null!;

    public override void Initialize(IReadOnlyList<CharacterThumbnail> list, SceneSharedParameters sceneShared)
    {
        listModel = list;
        SimpleInfoPresenter.Initialize(list.FirstOrDefault()?.Character, sceneShared);
        BindStage(sceneShared);
        SwipeInput.OnLongTapAsObservable()
            .Where(static _ => Theater.CurrentCharacter is not null && Theater.CanChangeCharacter.Value)
            .SubscribeWithCondition(sceneShared.CanUserInput, _ => NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(selectedGroupId)))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Without any in the list the stage is empty.</summary>
    public IObservable<Unit> SetFirst()
    {
        SimpleInfoPresenter.Show(listModel.Count > 0);
        NameAndRankPresenter.Show(listModel.Count > 0);
        Theater.CleanCharacters(isOnlyCache: false);
        return listModel.Count > 0 ? ShowAsync(listModel[0]) : Observable.ReturnUnit();
    }

    public IObservable<Unit> ShowAsync(CharacterThumbnail model) => SelectThumbnailAndRegistToTheater(model).Do(_ => Theater.ReplaceCharacter(model.CharacterId));

    public IObservable<Unit> SelectThumbnailAndRegistToTheater(CharacterThumbnail model) => Observable.Defer(() =>
    {
        CharacterVoicePlayer.Stop();
        selectedGroupId = model.Character.CharacterGroupId;
        foreach (var tile in listModel)
        {
            tile.IsSelected.Value = tile == model;
        }

        return CharacterStage.BuildNextAsync(model.CharacterId).Do(_ =>
        {
            SimpleInfoPresenter.UpdateData(model.Character);
            NameAndRankPresenter.UpdateData(model.Character);
        });
    });

    public override IObservable<Unit> MoveNextAsync(int moveCount) =>
        CharacterStage.FindNeighbour(listModel, tile => tile.Character.CharacterGroupId == selectedGroupId, moveCount) is { } next
            ? SelectThumbnailAndRegistToTheater(next).SelectMany(_ => CharacterStage.GlideToAsync(next.CharacterId, moveCount))
            : Observable.ReturnUnit();
}

/// <summary>A character's numbers and skills in short.</summary>
public sealed class CharacterSimpleInfoPresenter : SolvanePresenterBase<Character?>
{
    private readonly ReactiveProperty<IViewableCharacterStatus?> characterStatusModel = new();

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public TextElement HpText { get; set; } = null!;

    [Stored]
    public TextElement AttackText { get; set; } = null!;

    [Stored]
    public TextElement DexterityText { get; set; } = null!;

    [Stored]
    public TextElement RecoveryText { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    [Stored]
    public TextElement SkillNameText { get; set; } = null!;

    [Stored]
    public UIElement IsSpecialSkillIcon { get; set; } = null!;

    [Stored]
    public CharacterSupportSkillPresenter SpSkillInfo { get; set; } = null!;

    public override void Initialize(Character? character, SceneSharedParameters sceneShared)
    {
        SpSkillInfo.Initialize(characterStatusModel, sceneShared);
        if (character is not null)
        {
            UpdateData(character);
        }
    }

    public void UpdateData(Character character)
    {
        LevelText.Text = $"{character.Level}/{character.CurrentMaxLevel}{(character.Level == character.CurrentMaxLevel ? $"[{Term.Character.LabelMax.GetTerm()}]" : "")}";
        (HpText.Text, AttackText.Text) = ($"{character.Hp}", $"{character.Attack}");
        (DexterityText.Text, RecoveryText.Text) = ($"{character.Dexterity}", $"{character.Recovery}");

        var skill = character.CommandSkill;
        SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(skill.Master.CommandSkillCategory);
        SkillNameText.Text = skill.Master.Name;
        IsSpecialSkillIcon.Show(skill.CommandSkillType == CommandSkillType.Spectacle);
        characterStatusModel.Value = character;
    }
}

public sealed class CharacterNameAndRankPresenter : SolvanePresenterBase<Character>
{
    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public CharacterRaritySpriteSelector RaritySpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement RareIcon { get; set; } = null!;

    public override void Initialize(Character character, SceneSharedParameters sceneShared) => UpdateData(character);

    public void UpdateData(IViewableCharacterMasterData character)
    {
        NameText.Text = character.GetFullName();
        RareIcon.Sprite = RaritySpriteSelector.GetSprite(character.CharacterId);
        RareIcon.InvalidateMeasure();
    }
}
