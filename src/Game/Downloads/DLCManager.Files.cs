using Brask.Client;
using Engine;

namespace Brask;

// The steps of one file. They work on pool threads and report on the main thread.
public sealed partial class DLCManager
{
    private const int TransferBufferBytes = 163_840;

    /// <summary>The last work on the disk. An aborted step may still be closing its file when the next one begins.</summary>
    private Task fileWork = Task.CompletedTask;

    /// <param name="callback">Gets false after a pause, or when the player has confirmed an error.</param>
    public IEnumerator<Wait> DownloadFile(string file, string localFilePath, Action<bool> callback, long maxBytes = long.MaxValue)
    {
        while (PauseDownload)
            yield return Wait.Frame;
        DownloadHandlerFile? handler = null;
        yield return Wait.For(RunFileStep(Transfer, callback, ReportUnlessPaused));

        async Task Transfer(CancellationToken cancel)
        {
            folder.Delete(localFilePath);
            using var response = await PlainHttp.Client.GetAsync(serverURL + file, HttpCompletionOption.ResponseHeadersRead, cancel);
            response.EnsureSuccessStatusCode();
            using (handler = new(folder.GetPath(localFilePath), TransferBufferBytes, FileShare.ReadWrite) { MaxBytes = maxBytes })
                await handler.ReceiveAsync(response.Content, cancel);
        }

        bool ReportUnlessPaused()
        {
            if (!PauseDownload)
                OnDownloadUpdate?.Invoke(file, handler?.GetProgress() ?? 0);
            return !PauseDownload;
        }
    }

    /// <summary>Expands a gzip file. Any other file succeeds at once.</summary>
    public IEnumerator<Wait> DecompressFile(string compressedFile, string uncompressedFile, Action<bool> callback, long maxBytes = long.MaxValue)
    {
        if (compressedFile.Contains(".gz"))
            yield return Wait.For(RunFileStep(_ => Task.Run(() => folder.Expand(compressedFile, uncompressedFile, maxBytes)), callback));
        else
            callback(true);
    }

    private IEnumerator<Wait> Recompress(string path, long maxBytes, Action<bool> callback)
    {
        var recompression = new BundleRecompression(path, maxBytes);
        OnDecompressStart?.Invoke();
        yield return Wait.For(RunFileStep(cancel => Task.Run(() => recompression.Run(cancel)), callback, Report));
        OnDecompressEnd?.Invoke();

        bool Report()
        {
            OnDecompressUpdate?.Invoke(path, recompression.Progress);
            return true;
        }
    }

    /// <summary>Runs the work on a pool thread. A failure is reported when the player has confirmed its alert.</summary>
    /// <param name="onFrame">Returns false to abort the work, which then fails without an alert.</param>
    private IEnumerator<Wait> RunFileStep(Func<CancellationToken, Task> work, Action<bool> callback, Func<bool>? onFrame = null)
    {
        yield return Wait.For(fileWork);
        var abort = new CancellationTokenSource();
        var running = Task.Run(() => CatchFailure(work, abort.Token));
        fileWork = running;
        EngineHost.FinishBeforeEnd(running);
        try
        {
            while (!running.IsCompleted && onFrame?.Invoke() != false)
                yield return Wait.Frame;
        }
        finally
        {
            if (!running.IsCompleted)
                abort.Cancel();
        }

        var failure = abort.IsCancellationRequested ? null : running.Result;
        if (failure != null)
            yield return Wait.For(ShowTransferError(failure));
        callback(failure == null && !abort.IsCancellationRequested);
    }

    /// <returns>Null on success.</returns>
    private static async Task<Exception?> CatchFailure(Func<CancellationToken, Task> work, CancellationToken cancel)
    {
        try
        {
            await work(cancel);
            return null;
        }
        catch (Exception failure) when (PlainHttp.IsRequestFailure(failure) || ContentFolder.IsFileFailure(failure))
        {
            return failure;
        }
    }
}
