using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmora.NetLink;

/// <summary>The certificate of a server that nobody vouches for: it makes its own at its first start, and clients know its fingerprint.</summary>
public static class ServerCertificate
{
    const int Years = 20;

    public static X509Certificate2 LoadOrMake(string file)
    {
        if (!File.Exists(file)) Make(file);
        return X509CertificateLoader.LoadPkcs12FromFile(file, null);
    }

    /// <summary>64 hexadecimal digits.</summary>
    public static string FingerprintOf(X509Certificate2 certificate) => certificate.GetCertHashString(HashAlgorithmName.SHA256);

    static void Make(string file)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Velmora", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(Years));

        // Whole or not at all, and readable for nobody else at any moment.
        var draft = file + ".new";
        File.Delete(draft);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options)) stream.Write(certificate.Export(X509ContentType.Pkcs12));
        File.Move(draft, file, overwrite: true);
    }
}
