using Solvane.Quorin.Areas.Quest.Scripts;

namespace Solvane.Quorin.Areas.Quest.Presenters;

public sealed class QuestTicketThumbnailPresenter : SolvanePresenterBase<QuestTicketThumbnail>
{
    public const int DispMaxName = 7;
    public const int DispMaxNum = 999;

    private readonly CompositeDisposable modelDependentDisposables = [];
    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public ImageElement Icon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    /// <summary>Covers tickets that can't be chosen.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Trigger { get; set; } = null!;

    public override void Initialize(QuestTicketThumbnail thumbnail, SceneSharedParameters sceneSharedParamter)
    {
        sceneShared = sceneSharedParamter;
        modelDependentDisposables.AddTo(LifetimeDisposables);
        ReplaceModel(thumbnail);
    }

    public void ReplaceModel(QuestTicketThumbnail thumbnail)
    {
        modelDependentDisposables.Clear();
        UpdateDisp(thumbnail);
        thumbnail.QuestTicket.Master.Icon.LoadSpriteAsync().SubscribeToImage(Icon).AddTo(modelDependentDisposables);
        thumbnail.IsFiltered.SubscribeToShowInPlace(Filter).AddTo(modelDependentDisposables);
        Trigger.SubscribeClick(sceneShared.CanUserInput, () => Run(thumbnail.IsFiltered.Value ? null : thumbnail.OnClickEvent)).AddTo(modelDependentDisposables);
        Trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => Run(thumbnail.LongTapEvent)).AddTo(modelDependentDisposables);

        IObservable<Unit> Run(Func<QuestTicketThumbnail, IObservable<Unit>>? action) => action?.Invoke(thumbnail) ?? Observable.ReturnUnit();
    }

    public void UpdateDisp(QuestTicketThumbnail thumbnail)
    {
        var ticket = thumbnail.QuestTicket;
        NameText.Text = ticket.Name.Length > DispMaxName ? $"{ticket.Name[..DispMaxName]}..." : ticket.Name;
        NumText.Text = ticket.Num > DispMaxNum ? $"×{DispMaxNum}+" : $"×{ticket.Num}";
    }
}
