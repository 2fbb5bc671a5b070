/*
 * Sends analytics events to a web address in batches. Send hands each event to
 * QorinlyticsLocalStorage, which gathers events into batch texts, and then tries to upload one
 * finished batch. FinishTransmission removes a delivered batch and starts the next, so uploads
 * follow one another in a chain; a failure ends the chain and sets the earliest time at which Send
 * tries again. Flush closes the open batch and ignores that wait, and suspending or quitting the
 * app ends in a Flush.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Backend;

/// <summary>The analytics client: batches events and uploads the batches one at a time, waiting longer after each failure.</summary>
public sealed partial class Qorinlytics
{
    private const string UploadPath = "/v1/store/";
    private const int _preferredBatchSize = 10240;
    /// <summary>
    /// Limits one chain of uploads. Attempts count whether or not they are delivered, and the count
    /// returns to 0 on a forced call or when no batch is left.
    /// </summary>
    private const int _maxSequentialTransmissions = 10;
    private const float _initialRetransmitInterval = 5;
    private const float _retransmitIntervalMultiplier = 2;

    /// <summary>When set, only <see cref="Flush"/> starts uploads.</summary>
    public bool transmitOnFlushOnly;

    private readonly IWebClient _web;
    private readonly string _address;
    private readonly QorinlyticsLocalStorage _storage;
    private int _numSequencialTransmissions;
    private float _retransmitInterval;
    private float _nextRetransmitTime;
    private DateTime _lastAppActivityTimestamp = Clock.UtcNow;
    private string? _playfabId;

    /// <summary>Starts a session. With an empty address batches count as delivered, and nothing is sent.</summary>
    public Qorinlytics(
        string clientId,
        string? playfabId,
        string appVersion,
        string osVersion,
        IWebClient web,
        string address
    )
    {
        _web = web;
        _address = address;
        _storage = new QorinlyticsLocalStorage(clientId, Guid.NewGuid().ToString(), _preferredBatchSize);
        // Needs _storage in place, and can already start uploading batches from an earlier run,
        // whose files the storage lists when it is built.
        Send(new SessionInfoEvent_Internal(appVersion, osVersion, RuntimeInformation.RuntimeIdentifier));
        SendPlayFabId(playfabId);
    }

    private enum AppActivity
    {
        Suspended = 1,
        Resumed = 2,
        Quit = 3,
    }

    public bool isTransmittingData { get; private set; }

    public bool forbidFileOperationsUntilFlush
    {
        set => _storage.forbidFileOperations = value;
    }

    public void Send(Event analyticsEvent)
    {
        _storage.BufferEvent(analyticsEvent);
        if (!transmitOnFlushOnly && Time.Unscaled >= _nextRetransmitTime)
            TransmitNextBatchFile(force: false);
    }

    /// <summary>Reports the backend's player id, once for each change.</summary>
    public void SendPlayFabId(string? id)
    {
        if (id.IsNullOrEmpty() || id == _playfabId)
            return;
        _playfabId = id;
        Send(new PlayfabIdEvent_Internal(id));
    }

    /// <summary>Closes the open batch and uploads now, whatever wait is pending.</summary>
    public void Flush()
    {
        _storage.forbidFileOperations = false;
        _storage.SaveBufferToBatchFile();
        TransmitNextBatchFile(force: true);
    }

    public void OnApplicationSuspended() => ReportActivity(AppActivity.Suspended);

    public void OnApplicationResumed() => ReportActivity(AppActivity.Resumed);

    public void OnApplicationQuit() => ReportActivity(AppActivity.Quit);

    private void ReportActivity(AppActivity activity)
    {
        // Counts from the previous activity, or from the creation of this object for the first
        // one; the cast drops the fraction, so 59.9 becomes 59.
        var seconds = (int)(Clock.UtcNow - _lastAppActivityTimestamp).TotalSeconds;
        _lastAppActivityTimestamp = Clock.UtcNow;
        Send(new AppActivityEvent_Internal((int)activity, seconds));
        if (activity != AppActivity.Resumed)
            Flush();
    }

    private void TransmitNextBatchFile(bool force)
    {
        if (force)
            _numSequencialTransmissions = 0;
        // A Flush during an upload stops here, but its batch is already saved and the running
        // chain can reach it after a delivery.
        if (isTransmittingData || _numSequencialTransmissions >= _maxSequentialTransmissions)
            return;
        if (_storage.GetNextBatchPath() is not { } path)
        {
            _numSequencialTransmissions = 0;
            return;
        }
        _numSequencialTransmissions++;
        var data = _storage.LoadBatchData(path);
        // An unreadable or blank batch counts as delivered, so that its file is removed and does
        // not hold up the others.
        if (data.IsNullOrWhiteSpace() || _address.Length == 0)
        {
            FinishTransmission(path, isDelivered: true);
            return;
        }
        // Set before the call, so that an answer arriving within PostForm can clear it again.
        isTransmittingData = true;
        _web.PostForm(_address + UploadPath, "data", data, isDelivered => FinishTransmission(path, isDelivered));
    }

    private void FinishTransmission(string path, bool isDelivered)
    {
        isTransmittingData = false;
        if (!isDelivered)
        {
            // The first failure gives max(5, 0 * 2) = 5 seconds, the next ones 10, 20 and 40; a
            // delivery sets the interval back to 0.
            _retransmitInterval = Math.Max(
                _initialRetransmitInterval,
                _retransmitInterval * _retransmitIntervalMultiplier
            );
            _nextRetransmitTime = Time.Unscaled + _retransmitInterval;
            return;
        }
        _storage.RemoveBatchFile(path);
        _retransmitInterval = _nextRetransmitTime = 0;
        TransmitNextBatchFile(force: false);
    }
}
