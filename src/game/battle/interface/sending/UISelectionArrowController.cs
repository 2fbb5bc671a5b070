/*
 * Turns touches into squad orders. Init subscribes the work: each late update scans the touches
 * and then checks the selected unit's owner. One finger at a time holds the gesture: its press
 * picks the sender, its later phases aim the arrow, and its end sends to what the arrow last aimed
 * at. _touchID tells which finger that is and isPointerDown whether targeting runs; they can part
 * for a while, as a lost unit ends targeting while the finger is still down.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// Sends squads: a press selects a unit, a drag aims the arrow, and the release sends the unit's squads to its tip.
/// </summary>
public sealed partial class UISelectionArrowController : Component
{
    private const int INVALID_TOUCH_ID = -1;

    /// <summary>How far the pointer must travel from the press before the arrow shows.</summary>
    public float swipeToleranceWorld = 0.5f;
    internal SelectionArrowView _selectionArrowView = null!;

    private Camera cam = null!;
    private PlayerController _playerController = null!;
    private IBattleEventListener _battleEventListener = null!;
    /// <summary>
    /// Outlives the release, so the next press can deselect it. A cancel, or a press that may not
    /// target, sets it to null.
    /// </summary>
    private ClickableUnit? _fromClickable;
    private ClickableUnit? _currentClickable;
    /// <summary>
    /// Kept in screen space and converted anew on each move, so a camera that shifts during the
    /// drag does not count as a swipe.
    /// </summary>
    private Vector2 pointerDownScreenPosition;
    private bool isPointerDown;
    private int _touchID = INVALID_TOUCH_ID;

    /// <summary>Refuses new presses and cancels a running one.</summary>
    public bool disableInput { get; set; }
    public ClickableUnit? selectedClickable { get; private set; }

    private Player Human => _playerController.player;

    /// <summary>
    /// Call it once: each call adds another subscription, and with it another scan of the same
    /// touches in every frame.
    /// </summary>
    public void Init(
        PlayerController playerController,
        BattleState battleState,
        IBattleEventListener battleEventListener
    )
    {
        cam = Camera.Main!;
        _playerController = playerController;
        _battleEventListener = battleEventListener;
        clickablesList = battleState.ClickableUnits;
        Streams
            .EveryLateUpdate.Subscribe(_ =>
            {
                ScanTouches();
                CheckOwnership();
            })
            .AddTo(this);
    }

    /// <summary>
    /// Losing focus counts as lifting the finger: an arrow on show is sent, and without a running
    /// gesture nothing is sent.
    /// </summary>
    protected override void OnApplicationFocus(bool hasFocus)
    {
        if (!hasFocus)
            Release();
    }

    protected override void OnApplicationPause(bool isPaused) => OnApplicationFocus(!isPaused);

    /// <summary>
    /// Leaves an earlier selection as it is; Press deselects that one before it calls here.
    /// </summary>
    public void SelectBuilding(ClickableUnit? clickable)
    {
        if (!clickable.IsAlive())
            return;
        clickable.OnSelect(Human);
        selectedClickable = clickable;
    }

    public void ClearCurrentClickable() => _currentClickable = null;

    private void ScanTouches()
    {
        for (var i = 0; i < Input.TouchCount; i++)
        {
            var touch = Input.GetTouch(i);
            if (touch.Phase == TouchPhase.Began)
            {
                if (_touchID != INVALID_TOUCH_ID)
                    return;
                // The tutorial's check comes first because Press already changes the selection. A
                // refused finger is not stored, so _touchID stays -1 and the finger's later moves
                // and lift match nothing.
                if (TutorGameAgent.IsRaycastLocationValid(touch.Position, cam) && Press(touch.Position))
                    _touchID = touch.FingerId;
            }
            else if (touch.FingerId != _touchID)
                continue;
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled)
                Release();
            else
                Move(touch.Position); // Also while it rests: the tip trails the pointer, and targets walk.
        }
    }

    /// <summary>
    /// Returns true only if targeting has begun. A press blocked by disableInput or the UI keeps
    /// the old selection; one that finds no sender has already dropped it.
    /// </summary>
    private bool Press(Vector2 screenPoint)
    {
        isPointerDown = false;
        if (disableInput || Helper.IsOverUI())
            return false;
        pointerDownScreenPosition = screenPoint;
        var pointer = ToWorld(screenPoint);
        // Compares the two units of the previous gesture, so it must run before _fromClickable is
        // replaced below.
        if (_fromClickable != _currentClickable)
            _currentClickable = null;
        _fromClickable.OrNull()?.OnDeselect(Human);
        // The two differ after a press on a unit that may not target, or after an outside call to
        // SelectBuilding. The check spares a shared unit a second OnDeselect.
        if (selectedClickable != _fromClickable)
            selectedClickable.OrNull()?.OnDeselect(Human);
        selectedClickable = null;

        _fromClickable = ChooseSender(pointer);
        if (_fromClickable is not { } from)
            return false;
        SelectBuilding(from);
        from.OnClick(Human);
        if (!MayTargetFrom(from))
        {
            _fromClickable = null;
            return false;
        }

        _selectionArrowView.SetStartPointTo(EdgeToward(from, pointer));
        TutorGameAgent.OnTargetingStarted();
        return isPointerDown = true;
    }

    private void Move(Vector2 screenPoint)
    {
        // CheckOwnership may have ended targeting under a resting finger; this frees the slot for
        // a new press.
        if (!isPointerDown)
        {
            _touchID = INVALID_TOUCH_ID;
            return;
        }
        // Asked again on every move, as the sender can be disabled or lose its right to target in
        // mid-drag.
        if (disableInput || _fromClickable is not { IsActiveAndEnabled: true } from || !MayTargetFrom(from))
        {
            Cancel();
            return;
        }

        var pointer = ToWorld(screenPoint);
        // With the default tolerance of 0.5, a drag of 0.4 shows no arrow, nor does a longer one
        // whose pointer is back within the sender's radius. Release sends only while the arrow
        // shows, so returning to the sender takes the order back.
        if (
            Vector2.Distance(pointer, ToWorld(pointerDownScreenPosition)) < swipeToleranceWorld
            || Vector2.Distance(pointer, from.Position.XY) < RadiusOf(from)
        )
            _selectionArrowView.Hide();
        else
            Aim(from, pointer);
    }

    private void Aim(ClickableUnit from, Vector2 pointer)
    {
        // Stored on the sender, where Send reads it at the release.
        var target = from.toClickable = ChooseTarget(from, pointer);
        _selectionArrowView.SetStartPointTo(EdgeToward(from, target?.Position.XY ?? pointer));
        _selectionArrowView.Show(needsStamina: from is not ClickableMoveAgent);
        if (target != null)
            _selectionArrowView.SetEndPointTo(EdgeToward(target, from.Position.XY), true);
        else
            _selectionArrowView.SetEndPointTo(pointer, BattleManager.fogOfWarGrid.IsCellExplored(pointer));
        // Also called without a target, with null and 0, so the view learns that a target was
        // lost.
        _selectionArrowView.MarkTarget(target?.Position.XY, target == null ? 0f : RadiusOf(target));
    }

    private void Release()
    {
        _touchID = INVALID_TOUCH_ID;
        if (!isPointerDown)
            return;
        if (disableInput || _fromClickable is not { IsActiveAndEnabled: true } from)
        {
            Cancel();
            return;
        }
        isPointerDown = false;
        if (_selectionArrowView.isShowed)
            Send(from);
        else
            TutorGameAgent.OnTargetingCancelled();
    }

    private void Send(ClickableUnit from)
    {
        // The view goes first: whether it leaves a sent arrow behind depends on the stamina before this send.
        _selectionArrowView.PlaySelectAnimationAndHide();
        _currentClickable = from;
        if (from.toClickable is { } target)
        {
            Report(from, from.OnSwipeTo(target, Human));
            _battleEventListener.OnPlayerAction(Human);
        }
        else if (TutorGameAgent.IsAllowedToSendUnitsToPoint())
        {
            // Read after the view was told to hide, so the view must keep its end position through
            // that call.
            var tip = _selectionArrowView.arrowEndPosition;
            from.toPoint = tip.ToVector3();
            Report(from, from.OnSwipeTo(tip, Human));
        }
        else
        {
            TutorGameAgent.OnTargetingCancelled();
            return;
        }
        TutorGameAgent.OnTargetingCompleted();
    }

    /// <summary>
    /// Takes the result of OnSwipeTo: a refused send raises the stamina check at the sender's
    /// position.
    /// </summary>
    private void Report(ClickableUnit from, bool wasSent)
    {
        if (wasSent)
            _battleEventListener.OnPlayerAction(Human);
        else
            BattleEvents.BattleStaminaCheck.Send(from.Position);
    }

    /// <summary>
    /// Unlike Release, it sends nothing and forgets the sender, while selectedClickable stays
    /// selected.
    /// </summary>
    private void Cancel()
    {
        isPointerDown = false;
        _touchID = INVALID_TOUCH_ID;
        _fromClickable = _currentClickable = null;
        _selectionArrowView.Hide();
        TutorGameAgent.OnTargetingCancelled();
    }

    private void CheckOwnership()
    {
        // A target whose object went inactive is dropped, so a later release goes by the arrow's
        // tip.
        if (_fromClickable is { toClickable.Object.IsActive: false })
            _fromClickable.toClickable = null;
        if (!selectedClickable.IsAlive() || selectedClickable.unit.controller == _playerController)
            return;
        // The selected unit now belongs to someone else. _touchID is left alone here; the next
        // Move or Release resets it.
        _selectionArrowView.Hide();
        selectedClickable.OnDeselect(Human);
        isPointerDown = false;
        selectedClickable = null;
    }

    private Vector2 ToWorld(Vector2 screenPoint) => cam.ScreenToWorldPoint(screenPoint.ToVector3()).XY;
}
