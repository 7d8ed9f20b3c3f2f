using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>What a skill gains at one level.</summary>
public sealed record SkillLevelBonus(int Level, string Description, bool IsActive, int? StampId = null);

public sealed class SkillLevelBonusListPresenter : RowListPresenter<SkillLevelBonus, SkillLevelBonusElementPresenter>;

public sealed class SkillLevelBonusElementPresenter : SolvanePresenterBase<SkillLevelBonus>
{
    private static readonly Color gray = new(0.86f, 0.86f, 0.86f);
    private static readonly Color grayDark = new(0.3f, 0.3f, 0.3f);

    [Stored]
    public TextElement SkillLevel { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public Image BG1 { get; set; } = null!;

    [Stored]
    public Image BG2 { get; set; } = null!;

    [Stored]
    public DynamicImage StampImage { get; set; } = null!;

    [Stored]
    public UIElement ShoutEnabledMark { get; set; } = null!;

    public override void Initialize(SkillLevelBonus bonus, SceneSharedParameters sceneShared)
    {
        (SkillLevel.Text, Desc.Text) = ($"{Term.Character.SkillLevelSimple.GetTerm()}{bonus.Level}", bonus.Description);
        if (!bonus.IsActive)
        {
            (BG1.Color, BG2.Color, Desc.Source!.Color) = (gray, gray, grayDark);
        }

        var stamp = bonus.StampId is { } id ? StampMasterCache.ByStampId[id] : null;
        StampImage.Show(stamp is not null);
        ShoutEnabledMark.Show(stamp is { ShoutEnabled: true });
        if (stamp is not null)
        {
            StampImage.Bind(stamp.StampImage.LoadSpriteAsync());
        }
    }
}
