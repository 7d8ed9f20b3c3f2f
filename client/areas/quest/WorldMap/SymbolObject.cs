using System.Collections;
using Solvane.Quorin.Areas.Quest.Scripts.WorldMap;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.WorldMap.MapObjects;

/// <summary>The sign of an area, with its chapter. A tap leads to its map.</summary>
public sealed class SymbolObject : WorldMapObject
{
    private static readonly Logger logger = new(nameof(SymbolObject));

    [Stored]
    private EffectController symbolEffect = null!;

    [Stored]
    private SpriteRenderer chapterNameImage = null!;

    [Stored]
    private SpriteRenderer chapterNoImage = null!;

    [Stored]
    private SpriteRenderer symbolStatusImage = null!;

    [Stored]
    private Sprite completeSprite = null!;

    [Stored]
    private Sprite clearSprite = null!;

    public enum State
    {
        None = -1,
        Appear = 1,
        Default = 2,
        Complete = 3,
    }

    public int? AreaId { get; private set; }

    public bool UnLocked { get; private set; }

    public override void Initialize(WorldMapLogic logic)
    {
        base.Initialize(logic);
        GetComponent<MapTap>()!.Tapped += OpenAreaMap;
    }

    public IObservable<Unit> SetEditData(SymbolEditData record)
    {
        (AreaId, Name, symbolEffect.SortingOrderOffset) = (record.areaId, $"Symbol: {record.areaId}", record.orderOffset);
        Place(record);
        var (worldId, progress) = (Logic.WorldId!.Value, Logic.GetShownState(AreaId.GetValueOrDefault()));
        (symbolStatusImage.Sprite, var state) = progress switch
        {
            QuestState.New or QuestState.InProgress => (null, State.Default),
            QuestState.Clear => (clearSprite, State.Default),
            QuestState.Complete => (completeSprite, State.Complete),
            _ => (default(Sprite), State.None),
        };
        SetAnimation(state);
        if (MainQuestMasterCache.ByWorldIdAndAreaId[(worldId, AreaId.GetValueOrDefault())].FirstOrDefault() is not { ChapterNo: var chapter })
        {
            logger.Error($"シンボル[ID: {AreaId}]のデータが存在しません!\nエディットデータとマスターの整合性を確認してください");
            return Observable.ReturnUnit();
        }

        return Observable.WhenAll(Logic.DynamicAsset.ChapterNameLoadAsync(worldId, chapter), Logic.DynamicAsset.ChapterNumberLoadAsync(chapter))
            .Do(pictures => (chapterNameImage.Sprite, chapterNoImage.Sprite) = (pictures[0], pictures[1]))
            .ToUnit();
    }

    public void SetAnimation(State state)
    {
        UnLocked = state != State.None;
        SceneObject.SetActive(UnLocked);
        if (UnLocked)
        {
            symbolEffect.Play();
            symbolEffect.Restart((int)state);
        }
    }

    public IEnumerator PlayUnlockEffect()
    {
        SetAnimation(State.Appear);
        SolvaneAudioPlayer.SE.Play("SE_0101");
        yield return symbolEffect.EndAsync().ToWait();
    }

    public void OpenAreaMap()
    {
        if (AreaId is not { } area || !Logic.CanUserInput.Value || !SolvaneSceneBase.IsUserInputEnabled)
        {
            return;
        }

        Logic.CanUserInput.Value = false;
        SolvaneAudioPlayer.SE.Play("SE_0000");
        Logic.NavigateToAreaAsync(area).Ensure(() => Logic.CanUserInput.Value = true).Subscribe().AddTo(LifetimeDisposables);
    }
}
