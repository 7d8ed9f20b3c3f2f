using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>One of several things that a recommendation may favour. Those that share a property are on in turn.</summary>
public abstract class PriorityPresenter<T> : SolvanePresenterBase<ReactiveProperty<T>>
    where T : struct, Enum
{
    [Stored]
    public T Option { get; set; }

    public override void Initialize(ReactiveProperty<T> chosen, SceneSharedParameters sceneShared) =>
        GetComponent<Toggle>()!.Bind(chosen.Select(value => value.Equals(Option)), _ => chosen.Value = Option).AddTo(LifetimeDisposables);
}

public sealed class DeckCharacterRecommendSettingPriorityElementPresenter : PriorityPresenter<Elements>;

public sealed class DeckCharacterRecommendSettingPriorityStatusPresenter : PriorityPresenter<StatusCategory>;

public sealed class DeckAccessoryRecommendSettingPriorityStatusPresenter : PriorityPresenter<DeckAccessoryPriorityCategory>;

internal static class Priorities
{
    /// <summary>Lets all options below an element share the property.</summary>
    public static void OfferChoice<T>(this Component root, ReactiveProperty<T> chosen, SceneSharedParameters sceneShared)
        where T : struct, Enum => Array.ForEach(root.GetComponentsInChildren<PriorityPresenter<T>>(true), option => option.Initialize(chosen, sceneShared));
}
