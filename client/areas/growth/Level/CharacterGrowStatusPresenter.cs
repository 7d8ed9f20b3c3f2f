using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Animation;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A character before and after the chosen materials, and the gauge that runs between.</summary>
public sealed class CharacterGrowStatusPresenter : SolvanePresenterBase<CharacterGrowSingle>
{
    private const float FillSeconds = 0.35f;
    private const double LevelUpSeconds = 0.5;

    private readonly ReactiveProperty<Character?> viewableCharacter = new();
    private CharacterGrowSingle characterGrow = null!;

    [Stored]
    public CharacterFacePresenter CharacterImage { get; set; } = null!;

    [Stored]
    public UIElement StatusArea { get; set; } = null!;

    [Stored]
    public UIElement EmptyFrame { get; set; } = null!;

    [Stored]
    public Button StatusTapArea { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter NamePanel { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusParamPresenter LvPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusParamPresenter HpPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusParamPresenter AtkPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusParamPresenter RecPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusParamPresenter DexPresenter { get; set; } = null!;

    [Stored]
    public TextElement NextExpText { get; set; } = null!;

    /// <summary>Full at 1.</summary>
    [Stored]
    public Gauge ExpBarImage { get; set; } = null!;

    [Stored]
    public DeployedEffectPositionFitter GaugeEffect { get; set; } = null!;

    [Stored]
    public DeployedEffectPositionFitter LvupTextEffect { get; set; } = null!;

    [Stored]
    public DeployedEffectPositionFitter CardEffect { get; set; } = null!;

    [Stored]
    public UIElement WarningLevelMaxPanel { get; set; } = null!;

    [Stored]
    public UIElement ChangeButtonImage { get; set; } = null!;

    public override void Initialize(CharacterGrowSingle model, SceneSharedParameters sceneShared)
    {
        characterGrow = model;
        NamePanel.Initialize(viewableCharacter, sceneShared);
        Array.ForEach([GaugeEffect, LvupTextEffect, CardEffect], static effect => effect.Initialize());
        model.ChangeCharacterAndResetMaterials.StartWith(model.Character).Subscribe(OnCharacterChanged).AddTo(LifetimeDisposables);
        model.ChangeExps.Subscribe(after => SetStatus(model.Character, after)).AddTo(LifetimeDisposables);
        StatusTapArea.SubscribeClick(sceneShared.CanUserInput, () => GrowCharacterSelectScene.OpenAsync(CharacterGrowCategory.Normal, model.Character))
            .AddTo(LifetimeDisposables);
    }

    public void SetStatus(Character? character, Character? afterCharacter)
    {
        viewableCharacter.Value = character ?? afterCharacter;
        var isMax = IsMax(character);
        var after = isMax ? null : afterCharacter;
        Color? rise = character?.Level < afterCharacter?.Level ? SolvaneColor.UIFontColor.Increase : null;
        LvPresenter.SetValue(
            isMax && afterCharacter is not null ? null : character?.Level,
            isMax ? afterCharacter?.Level : after?.Level,
            IsMax(afterCharacter) ? $"[{Term.Character.LabelMax.GetTerm()}]" : "",
            isMax ? SolvaneColor.UIFontColor.Warning : rise);

        HpPresenter.SetValue(character?.Hp, after?.Hp, "", rise);
        AtkPresenter.SetValue(character?.Attack, after?.Attack, "", rise);
        RecPresenter.SetValue(character?.Recovery, after?.Recovery, "", rise);
        DexPresenter.SetValue(character?.Dexterity, after?.Dexterity, "", rise);
        WarningLevelMaxPanel.ShowInPlace(isMax);
        if (afterCharacter is { } grown)
        {
            var manager = characterGrow.Manager;
            NextExpText.Text = Term.Character.NextLevelNeedExp.GetTermFormat(
                IsMax(grown) ? "-" : manager.GetNextExp(grown.Rank, grown.Exp, grown.Level + 1).Toカンマ区切り());
            ExpBarImage.Value.Value = manager.GetExpRate(grown.Rank, grown.Exp, grown.CurrentMaxLevel);
            ChangeButtonImage.ShowInPlace(!isMax);
        }
    }

    /// <summary>Fills the gauge level by level. Disposing stops it where it is.</summary>
    public IObservable<Unit> GaugeAnimation(GrowAnimationParams param) => Observable.Defer(() =>
    {
        var sound = SolvaneAudioPlayer.SE.Play("SE_0304");
        return GetSteps(param).Concat().LastOrDefaultAsync().Ensure(() => sound.Stop());
    });

    public IObservable<Unit> LvUpAnimation(bool isFirst)
    {
        GaugeEffect.Replay();
        LvupTextEffect.Replay();
        if (isFirst)
        {
            CardEffect.Replay();
        }

        SolvaneAudioPlayer.SE.Play("SE_0307");
        return Observable.Timer(LevelUpSeconds).ToUnit();
    }

    private static bool IsMax(Character? character) => character?.Level >= character?.CurrentMaxLevel;

    private void OnCharacterChanged(Character? character)
    {
        SetStatus(character, character);
        StatusArea.ShowInPlace(character is not null);
        EmptyFrame.Show(character is null);
        if (character is not null)
        {
            CharacterImage.SetCharacter(character.CharacterId);
        }
    }

    /// <summary>Each step is made when the one before has ended.</summary>
    private IEnumerable<IObservable<Unit>> GetSteps(GrowAnimationParams param)
    {
        var from = param.RateFrom;
        for (var level = param.LevelFrom + 1; level <= param.LevelTo; level++)
        {
            var isFirst = level == param.LevelFrom + 1;
            yield return Fill(from, 1, isFirst ? Easing.Of(EasingFamily.Exponential, EasingSide.In) : Easing.Of(EasingFamily.Cubic, EasingSide.InOut));
            SetStatus(characterGrow.GetCharacterByLevel(level), null);
            yield return LvUpAnimation(isFirst);
            from = level == param.MaxLevel ? 1 : 0;
            ExpBarImage.Value.Value = from;
        }

        if (param.RateTo > from)
        {
            yield return Fill(from, param.RateTo, Easing.Of(EasingFamily.Exponential, EasingSide.Out));
        }
    }

    private IObservable<Unit> Fill(float from, float to, Easing easing)
    {
        ExpBarImage.Value.Value = from;
        var tween = TweenFuncFloat.Add(ExpBarImage.SceneObject, FillSeconds, to, () => ExpBarImage.Value.Value, rate => ExpBarImage.Value.Value = rate);
        tween.Easing = easing;
        return tween.OnCompletion();
    }
}

/// <summary>One number as it is, and as it would be.</summary>
public sealed class CharacterGrowStatusParamPresenter : ScriptComponent
{
    [Stored]
    public TextElement CurrentValue { get; set; } = null!;

    [Stored]
    public UIElement Arrow { get; set; } = null!;

    [Stored]
    public TextElement AfterValue { get; set; } = null!;

    /// <param name="current">None if only what follows is shown.</param>
    /// <param name="addText">Stands behind it.</param>
    /// <param name="afterTextColor">None for the usual one.</param>
    public void SetValue(int? current, int? after, string addText, Color? afterTextColor)
    {
        Arrow.Show(current is not null && after is not null);
        CurrentValue.Show(current is not null);
        CurrentValue.Text = $"{current}";
        var grown = $"{after}{addText}";
        AfterValue.Text = after is null ? ""
            : afterTextColor is { } color ? grown.ToEnclosedInColorTag(color)
            : grown;
    }
}

public sealed class CharacterGrowTotalExpPresenter : SolvanePresenterBase<CharacterGrowSingle>
{
    [Stored]
    public TextElement TotalExpText { get; set; } = null!;

    public override void Initialize(CharacterGrowSingle characterGrow, SceneSharedParameters sceneShared) =>
        characterGrow.TotalExp.Select(static exp => exp.Toカンマ区切り()).SubscribeToText(TotalExpText).AddTo(LifetimeDisposables);
}
