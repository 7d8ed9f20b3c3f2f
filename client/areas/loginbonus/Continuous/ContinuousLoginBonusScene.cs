/*
 * Shows the streak of login days and its reward. InitializeCore loads the pictures that are the
 * same for each player, and ShowBonus then fills in the rest from the info in the scene args.
 * IsUnlocked decides between two looks: the title, the flames, both texts, the reward's state and
 * its animation follow it.
 */
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class ContinuousLoginBonusSceneArgs(ContinuousLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.ContinuousLoginBonus)
{
    public ContinuousLoginBonusInfo Info { get; } = info;
}

/// <summary>Tells how many days in a row the player has come, and what that brings.</summary>
public sealed class ContinuousLoginBonusScene : LoginBonusSceneBase
{
    private const int NumFontSize = 29;

    [Stored]
    public ObservableLongPointerDownTrigger SkilpOrCloseButton { get; set; } = null!;

    [Stored]
    public TextElement ContinuousDaysText { get; set; } = null!;

    [Stored]
    public TextElement RemainningDaysText { get; set; } = null!;

    /// <summary>The template of the reward, later the reward itself.</summary>
    [Stored]
    public LoginBonusItemPresenter ItemPresenter { get; set; } = null!;

    [Stored]
    public PanelBase ItemPresenterParent { get; set; } = null!;

    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public ImagePanel TitleImage { get; set; } = null!;

    /// <summary>Takes the title's place when the reward has come.</summary>
    [Stored]
    public ImagePanel UnlockTitleImage { get; set; } = null!;

    [Stored]
    public ImagePanel BaseImage { get; set; } = null!;

    /// <summary>One for each day that the reward takes.</summary>
    [Stored]
    public ImageElement[] Flames { get; set; } = [];

    protected override string EnterSound => "SE_0403";

    protected override ObservableLongPointerDownTrigger CloseArea => SkilpOrCloseButton;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // Both titles are loaded here whatever the info says, and ShowBonus later makes just one
        // of them visible.
        LoginBonusAssets.GetContinuousHeaderSpriteAsync().SubscribeToImage(HeaderImage).AddTo(LifetimeDisposables);
        LoginBonusAssets.GetContinuousTitleSpriteAsync().SubscribeToImage(TitleImage).AddTo(LifetimeDisposables);
        LoginBonusAssets.GetContinuousUnlockTitleSpriteAsync().SubscribeToImage(UnlockTitleImage).AddTo(LifetimeDisposables);
        LoginBonusAssets.GetContinuousBaseSpriteAsync().SubscribeToImage(BaseImage).AddTo(LifetimeDisposables);
    }

    protected override void ShowBonus()
    {
        var info = ((ContinuousLoginBonusSceneArgs)RawArg!).Info;
        TitleImage.Show(!info.IsUnlocked);
        UnlockTitleImage.Show(info.IsUnlocked);
        for (var day = 0; day < Flames.Length; day++)
        {
            // With 7 flames and 3 days remaining, the flames 0 to 3 burn. Once the reward has
            // come, RemainingDays counts towards the next one and no longer fits this row, so
            // IsUnlocked lights them all.
            Flames[day].ShowInPlace(info.IsUnlocked || day < Flames.Length - info.RemainingDays);
        }

        ContinuousDaysText.Text = $"<color=#42f448>{info.ContinuousDays}天</color>連續登入{(info.IsUnlocked ? "達成" : "中")}！";
        RemainningDaysText.Text = $"{(info.IsUnlocked ? "接著是" : "還有")}<color=yellow>{info.RemainingDays}天</color>連續登入";

        // The copy goes in as the last child of the parent. From here on the property points at
        // the copy, so the calls below fill the copy and not the template.
        ItemPresenter = ItemPresenterParent.AddCopy(ItemPresenter.SceneObject, ItemPresenterParent.Transform.ChildCount).GetComponent<LoginBonusItemPresenter>()!;
        ItemPresenter.Initialize((info.IsUnlocked ? LoginBonusRewardState.Today : LoginBonusRewardState.Coming, info.Reward), SceneShared);
        ItemPresenter.FitNum(info.Reward, NumFontSize);
        // The animation plays only on the day of the reward, after the copy has its state and
        // number.
        if (info.IsUnlocked)
        {
            ItemPresenter.PlayGetAnimation();
        }
    }
}
