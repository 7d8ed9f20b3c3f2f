using System.Collections;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>Experience and money: the player's rank fills, then those of the deck.</summary>
public sealed class BattleResultCharacterExpsPresenter : BattleResultContentsPresenterBase
{
    private const double SecondsForSkills = 2;

    /// <summary>Gauges that have next to nothing to fill would flash up.</summary>
    private const double ShortestFill = 0.5;

    private readonly List<BattleResultCharacterPresenter> characters = [];

    [Stored]
    public UIElement UserExpPanel { get; set; } = null!;

    [Stored]
    public TextElement RankExpText { get; set; } = null!;

    [Stored]
    public TextElement CurrentRankText { get; set; } = null!;

    [Stored]
    public TextElement NextRankExpText { get; set; } = null!;

    [Stored]
    public TextElement GilText { get; set; } = null!;

    [Stored]
    public TextElement JobPointText { get; set; } = null!;

    [Stored]
    public TextElement CharacterExpText { get; set; } = null!;

    [Stored]
    public Gauge RankExpGaugeImage { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIconExp { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIconGil { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIconJobPoint { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIconCharacterExp { get; set; } = null!;

    [Stored]
    public PanelBase ListRoot { get; set; } = null!;

    [Stored]
    public BattleResultCharacterPresenter CharacterTemplate { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.GainedExp;

    public override IEnumerator OnOpen()
    {
        var rank = Model.UserExpGauge;
        if (Model.Result.IsClear)
        {
            yield return Skippable(rank.StartAnimation(Observable.ReturnUnit()));
            rank.SetAfterViewParamsImmediately();
        }

        if (rank.BeforLevel < rank.AfterLevel)
        {
            yield return NavigationService.Current.ShowPopupAsync(new QuestBattleResultRankUpPopupSceneArgs(Model)).ToWait();
        }

        if (Model.DeckMaxGrowGaugeRate > 0)
        {
            var hum = SolvaneAudioPlayer.SE.Play("SE_0306");
            var fills = characters.Select(static character => character.PlayGaugeAnimationAsync()).Append(Observable.Timer(ShortestFill).ToUnit());
            yield return Skippable(Observable.WhenAll(fills).Ensure(() => hum.Stop()));
        }

        characters.ForEach(static character => character.EndGaugeAnimation());
        if (Model.DeckCharacters.Any(static character => character?.IncreasedRawSkillLevel > 0))
        {
            yield return Observable.Timer(SecondsForSkills).ToWait();
        }

        Model.TellPowerChange();
    }

    protected override void Fill()
    {
        var (result, rank) = (Model.Result, Model.UserExpGauge);
        Write(RankExpText, BoostIconExp, result.UserExpWithBoost);
        Write(GilText, BoostIconGil, result.GilWithBoost);
        Write(JobPointText, BoostIconJobPoint, result.JobPointWithBoost);
        Write(CharacterExpText, BoostIconCharacterExp, result.TotalCharacterExpWithBoost);
        UserExpPanel.Show(result.IsClear);
        rank.ViewLevel.SubscribeToText(CurrentRankText, static level => $"{Term.Shared.Rank.GetTerm()} {level}").AddTo(LifetimeDisposables);
        rank.ViewNeedExp.SubscribeToText(NextRankExpText, static need => $"{Term.Shared.After.GetTerm()}{need:#,0}").AddTo(LifetimeDisposables);
        rank.ViewExpRate.SubscribeToGaugeValue(RankExpGaugeImage).AddTo(LifetimeDisposables);
        ListRoot.Refill(CharacterTemplate, Model.DeckCharacters, (slot, character) =>
        {
            slot.SetGauge(character, Model.DeckMaxGrowGaugeRate);
            characters.Add(slot);
        });

        void Write(TextElement text, DropBoostEffectIconPresenter badge, BattleResultPointResponse points)
        {
            text.Text = $"{points.Point:#,0}";
            badge.Initialize(points.BoostEffectValue ?? 1, SceneShared);
        }
    }
}

/// <summary>One place of the deck, with the gauge of whoever stands there.</summary>
public sealed class BattleResultCharacterPresenter : ScriptComponent
{
    /// <summary>The server counts in parts of a level.</summary>
    private const float PartsOfSkillLevel = 10000;

    private CharacterExpGrowGauge? gauge;
    private bool hasPractised;

    [Stored]
    public ImageElement FaceImage { get; set; } = null!;

    /// <summary>All that an empty place lacks.</summary>
    [Stored]
    public UIElement Content { get; set; } = null!;

    [Stored]
    public UIElement LevelUpLabel { get; set; } = null!;

    [Stored]
    public UIElement SkillLevelUpLabel { get; set; } = null!;

    [Stored]
    public TextElement SkillLevelUpText { get; set; } = null!;

    [Stored]
    public UIElement Light { get; set; } = null!;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    /// <summary>There only while the gauges fill.</summary>
    [Stored]
    public UIElement GaugeBase { get; set; } = null!;

    [Stored]
    public Gauge GaugeImage { get; set; } = null!;

    public void SetGauge(QuestResultCharacter? character, float deckMaxGrowGaugeRate)
    {
        Content.ShowInPlace(character is not null);
        if (character is null)
        {
            return;
        }

        (gauge, hasPractised) = (new(character.Exps, deckMaxGrowGaugeRate), character.IncreasedRawSkillLevel > 0);
        SkillLevelUpText.Text = $"技能+{character.IncreasedRawSkillLevel / PartsOfSkillLevel:0.##}";
        SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(CommandSkillMasterCache.ByCommandSkillId[character.Master.CommandSkillId].CommandSkillCategory);
        character.Master.IconMedium.Subscribe(FaceImage.ShowSprite).AddTo(this);
        gauge.ViewExpRate.SubscribeToGaugeValue(GaugeImage).AddTo(this);
        gauge.ViewLevel.SubscribeToText(LevelText, static level => $"Lv{level}").AddTo(this);
        gauge.ViewLevel.Skip(1).Select(_ => LevelUpLabel.PopAsync().Merge(Light.FlashAsync())).Switch().Subscribe().AddTo(this);
    }

    public IObservable<Unit> PlayGaugeAnimationAsync()
    {
        GaugeBase.ShowInPlace(gauge is not null);
        return gauge?.StartAnimation(Observable.ReturnUnit().Do(static _ => SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_0307", 1, 0.05f)))
            ?? Observable.ReturnUnit();
    }

    /// <summary>Jumps to where the gauge ends, and tells of a skill that has grown.</summary>
    public void EndGaugeAnimation()
    {
        gauge?.SetAfterViewParamsImmediately();
        GaugeBase.ShowInPlace(false);
        if (hasPractised)
        {
            SkillLevelUpLabel.PopAsync().Beside(this);
        }
    }
}
