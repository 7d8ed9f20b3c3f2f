using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The numbers and all skills of a character, on one sheet.</summary>
public sealed class CharacterSheetPresenter : SolvanePresenterBase<IObservable<IViewableCharacterStatus>>
{
    [Stored]
    public CharacterDetailParamsPresenter ParamPresenter { get; set; } = null!;

    [Stored]
    public CharacterSupportSkillPresenter SupportSkillPresenter { get; set; } = null!;

    [Stored]
    public CommandSkillDetailPresenter SkillPresenter { get; set; } = null!;

    [Stored]
    public CommandSkillRoleBonusPresenter SkillRoleBonusPresenter { get; set; } = null!;

    public override void Initialize(IObservable<IViewableCharacterStatus> status, SceneSharedParameters sceneShared)
    {
        ParamPresenter.Initialize(status, sceneShared);
        SupportSkillPresenter.Initialize(status, sceneShared);
        SkillPresenter.Initialize(status.Select(static shown => shown.CommandSkill), sceneShared);
        SkillPresenter.SetOpendDescDirection(isDown: false);
        SkillRoleBonusPresenter.Initialize(status.Select(static shown => shown.CommandSkill.GetRoleBonuses(RoleType.None)), sceneShared);
    }
}

/// <summary>A character's level and numbers, and the way to the rewards for raising them.</summary>
public sealed class CharacterDetailParamsPresenter : SolvanePresenterBase<IObservable<IViewableCharacterStatus>>
{
    private int characterId;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public TextElement LevelMaxText { get; set; } = null!;

    [Stored]
    public TextElement HPText { get; set; } = null!;

    [Stored]
    public TextElement ATKText { get; set; } = null!;

    [Stored]
    public TextElement RECText { get; set; } = null!;

    [Stored]
    public TextElement DEXText { get; set; } = null!;

    [Stored]
    public Button GrowRewardButton { get; set; } = null!;

    /// <summary>Only then the rewards tell what the player has reached.</summary>
    public bool IsMine { get; set; } = true;

    public override void Initialize(IObservable<IViewableCharacterStatus> status, SceneSharedParameters sceneShared)
    {
        status.Subscribe(UpdateParam).AddTo(LifetimeDisposables);
        GrowRewardButton.SubscribeClick(sceneShared.CanUserInput, () => CharacterBookRewardDetailSceneArgs
            .CreateAsync(characterId, null, IsMine)
            .SelectMany(static rewards => NavigationService.Current.ShowPopupAsync(rewards))).AddTo(LifetimeDisposables);
    }

    public void UpdateParam(IViewableCharacterStatus status)
    {
        characterId = status.CharacterId;
        var mark = status.Level == status.CurrentMaxLevel ? $"[{Term.Character.LabelMax.GetTerm()}]" : "";
        LevelText.Text = $"{status.Level}";
        LevelMaxText.Text = $" {$"/{status.CurrentMaxLevel}{mark}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Desable)}";

        var power = status.CurrentPower;
        (HPText.Text, ATKText.Text) = (power.MaxHp.Toカンマ区切り(), power.Attack.Toカンマ区切り());
        (RECText.Text, DEXText.Text) = (power.Recovery.Toカンマ区切り(), power.Dexterity.Toカンマ区切り());
    }
}

public sealed class CharacterDetailSwipePresenter : CharacterStagePresenterBase<CharacterDetail>
{
    private CharacterDetail detail = null!;

    public override void Initialize(CharacterDetail characterDetail, SceneSharedParameters sceneShared)
    {
        detail = characterDetail;
        BindStage(sceneShared);
        detail.IsSwipeChange.Subscribe(ShowArrows).AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> MoveNextAsync(int moveCount) => detail.ChangeCharacterAsync(moveCount);
}

/// <summary>A character's rank, title and name.</summary>
public sealed class CharacterNamePresenter : SolvanePresenterBase<IObservable<IViewableCharacterMasterData?>>
{
    [Stored]
    public ImageElement RankIcon { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public CharacterRaritySpriteSelector RaritySpriteSelector { get; set; } = null!;

    public override void Initialize(IObservable<IViewableCharacterMasterData?> character, SceneSharedParameters sceneShared) =>
        character.Subscribe(UpdateCharacter).AddTo(LifetimeDisposables);

    public void UpdateCharacter(IViewableCharacterMasterData? character)
    {
        NameText.ShowInPlace(character is not null);
        RankIcon.ShowInPlace(character is not null);
        TitleText.Show(!string.IsNullOrEmpty(character?.Title));
        if (character is not null)
        {
            RankIcon.Sprite = RaritySpriteSelector.GetSprite(character.CharacterId);
            (NameText.Text, TitleText.Text) = (character.Name ?? "", character.Title ?? "");
            NameText.InvalidateMeasure();
            TitleText.InvalidateMeasure();
        }
    }
}
