using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Presenter;

public sealed class GuildMemberDeckListPresenter : SolvaneCollectionPresenterBase<GuildMembersDeckElement>
{
    [Stored]
    public GuildMemberDeckPresenter Prefab { get; set; } = null!;

    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    protected override PanelBase Panel => ParentPanel;

    protected override SceneObject SelectTemplate(GuildMembersDeckElement item) => Prefab.SceneObject;
}

/// <summary>A member, the deck, and the way to their profile.</summary>
public sealed class GuildMemberDeckPresenter : SolvanePresenterBase<GuildMembersDeckElement>
{
    [Stored]
    public DynamicImage FaceIconImage { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public ImageElement RoleIconImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement TotalPowerText { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    [Stored]
    public TextElement BattleFieldNameText { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public GuildMemberDeckElementListPresenter ElementList { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    public override void Initialize(GuildMembersDeckElement member, SceneSharedParameters sceneShared)
    {
        (RankText.Text, NameText.Text, TotalPowerText.Text) = ($"Lv{member.Rank}", member.UserName, $"{member.TotalPower}");
        (MessageText.Text, BattleFieldNameText.Text) = (member.AppealMessage, member.BattleFieldName);
        RoleIconImage.Sprite = RoleIconMiniAtlas.GetSprite(member.RoleType);
        DetailButton.SubscribeClick(sceneShared.CanUserInput, member.ShowDetailAsync).AddTo(LifetimeDisposables);
        ElementList.Initialize(member.DeckElements, sceneShared);
        FaceIconImage.Bind(member.FaceIcon.Ensure(member.NotifyCompletedInitialization));
    }
}

public sealed class GuildMemberDeckElementListPresenter : SolvaneCollectionPresenterBase<IGuildMemberDeckElement>
{
    [Stored]
    public GuildMemberDeckCharacterPresenter CharacterPrefab { get; set; } = null!;

    [Stored]
    public GuildMemberDeckSkillPresenter SkillPrefab { get; set; } = null!;

    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    protected override PanelBase Panel => ParentPanel;

    protected override SceneObject SelectTemplate(IGuildMemberDeckElement item) => item is GuildMemberDeckSkill ? SkillPrefab.SceneObject : CharacterPrefab.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, IGuildMemberDeckElement model, int index)
    {
        switch (model)
        {
            case GuildMemberDeckCharacter character:
                presenter.GetComponent<GuildMemberDeckCharacterPresenter>()!.Initialize(character, SceneShared);
                break;
            case GuildMemberDeckSkill skill:
                presenter.GetComponent<GuildMemberDeckSkillPresenter>()!.Initialize(skill, SceneShared);
                break;
        }
    }
}

public sealed class GuildMemberDeckCharacterPresenter : SolvanePresenterBase<GuildMemberDeckCharacter>
{
    [Stored]
    public DynamicImage CharacterIconImage { get; set; } = null!;

    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public CharacterRaritySpriteSelector RaritySpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement SkillAttributeIconImage { get; set; } = null!;

    [Stored]
    public TextElement CharacterLevelText { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    public override void Initialize(GuildMemberDeckCharacter character, SceneSharedParameters sceneShared)
    {
        SkillAttributeIconImage.ShowInPlace(!character.IsInvalid);
        CharacterLevelText.ShowInPlace(!character.IsInvalid);
        Frame.ShowInPlace(!character.IsInvalid);
        if (character.CharacterIcon is not { } icon)
        {
            character.NotifyCompletedInitialization();
            return;
        }

        SkillAttributeIconImage.Sprite = SkillCategoryAtlas.GetSprite(character.CommandSkillCategory);
        Frame.Sprite = RaritySpriteSelector.GetFrameSprite(character.Rank);
        CharacterLevelText.Text = Term.Character.CharacterLevelNum.GetTermFormat(character.Level);
        CharacterIconImage.Bind(icon.Ensure(character.NotifyCompletedInitialization));
    }
}

public sealed class GuildMemberDeckSkillPresenter : SolvanePresenterBase<GuildMemberDeckSkill>
{
    [Stored]
    public DynamicImage SkillIconImage { get; set; } = null!;

    [Stored]
    public ImageElement SkillAttributeIconImage { get; set; } = null!;

    [Stored]
    public TextElement SkillNameText { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    public override void Initialize(GuildMemberDeckSkill skill, SceneSharedParameters sceneShared)
    {
        SkillAttributeIconImage.ShowInPlace(!skill.IsInvalid);
        SkillNameText.ShowInPlace(!skill.IsInvalid);
        if (skill.SkillIcon is not { } icon)
        {
            skill.NotifyCompletedInitialization();
            return;
        }

        SkillAttributeIconImage.Sprite = SkillCategoryAtlas.GetSprite(skill.CommandSkillCategory);
        SkillNameText.Text = skill.SkillName;
        SkillIconImage.Bind(icon.Ensure(skill.NotifyCompletedInitialization));
    }
}
