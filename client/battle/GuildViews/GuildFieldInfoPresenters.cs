using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.GuildBattle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild
{
    /// <summary>The head of the field: which of the guild's places it is, and how long the fight still goes on.</summary>
    public abstract class GuildFieldInfoPresenterBase<TField> : SolvanePresenterBase<TField>
        where TField : IGuildField
    {
        [Stored]
        private TextElement _fieldTypeText = null!;

        [Stored]
        private TextElement _remainTimeText = null!;

        [Stored]
        protected TextElement SegmentText { get; private set; } = null!;

        public override void Initialize(TField field, SceneSharedParameters sceneShared)
        {
            _fieldTypeText.Text = field.FieldType.ToFieldName();

            // The limit runs on its own; the server sets it right when the fight begins.
            field.TimeLimit.OnRemainSecondsChanged().Where(_ => field.WaitingTime.Remain <= 0).StartWith((int)MathF.Ceiling(field.TimeLimit.Remain))
                .SubscribeToText(_remainTimeText, static seconds => $"{seconds / 60}:{seconds % 60:00}", invalidateMeasureOnChange: false).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Also names the opponents, and tells how one's own guild stands against them.</summary>
    public sealed class GuildBattleInfoPresenter : GuildFieldInfoPresenterBase<GuildBattleField>
    {
        [Stored]
        private TextElement _enemyPartyNameText = null!;

        [Stored]
        private ImagePanel _situationImage = null!;

        /// <summary>Winning, losing and close.</summary>
        [Stored]
        private Sprite[] _situationSprites = [];

        public override void Initialize(GuildBattleField field, SceneSharedParameters sceneShared)
        {
            base.Initialize(field, sceneShared);
            _enemyPartyNameText.Text = field.EnemyParty.GuildName;
            SegmentText.Text = $"/第{field.JoinResponse.Field.BattleNo}戰";
            field.SituationStateForHeader.Where(static state => state != GuildBattleSituationState.None)
                .Select(state => _situationSprites[(int)state - 1]).SubscribeToImage(_situationImage).AddTo(LifetimeDisposables);
        }
    }
}

namespace Assets.Scripts.Areas.Battle.Presenters.Ragnarok
{
    using Solvane.Quorin.Areas.Battle.Presenters.Guild;

    public sealed class RagnarokBattleInfoPresenter : GuildFieldInfoPresenterBase<RagnarokBattleField>
    {
        public override void Initialize(RagnarokBattleField field, SceneSharedParameters sceneShared)
        {
            base.Initialize(field, sceneShared);
            field.IsFirstSegment.SubscribeToText(SegmentText, static isFirst => isFirst ? "/前半戰" : "/後半戰").AddTo(LifetimeDisposables);
        }
    }
}
