using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmora.NetLink;

/// <summary>A self-signed certificate, made at the server's first start. Clients pin its fingerprint.</summary>
public static class ServerCertificate
{
    const int Years = 20;

    public static X509Certificate2 LoadOrMake(string file)
    {
        if (!File.Exists(file)) Make(file);
        return X509CertificateLoader.LoadPkcs12FromFile(file, null);
    }

    /// <summary>The certificate's fingerprint: 64 hexadecimal digits.</summary>
    public static string FingerprintOf(X509Certificate2 certificate) =>
        certificate.GetCertHashString(HashAlgorithmName.SHA256);

    static void Make(string file)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Velmora", key, HashAlgorithmName.SHA256);
        using var certificate =
            request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(Years));

        // The certificate is written to a temporary file that only the owner can read, then renamed.
        var draft = file + ".new";
        File.Delete(draft);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options)) stream.Write(certificate.Export(X509ContentType.Pkcs12));
        File.Move(draft, file, overwrite: true);
    }
}
